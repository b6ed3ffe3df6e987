interface ThumbnailProps {
  source?: string;
  size: number;
  /** Behind the picture, and in its place until it has come. */
  color: string;
}

/** One transparent point. */
const nothing = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** A small round picture for the rows of long lists. The usual one does so much for each row that a search would stutter. */
export const Thumbnail = ({ source, size, color }: ThumbnailProps) => (
  <img
    alt="" // the row says what it shows
    src={source}
    width={size}
    height={size}
    draggable={false}
    // Without a network browsers draw their sign for a broken picture, also where its address is taken away.
    onError={({ currentTarget }) => {
      if (currentTarget.src !== nothing) {
        currentTarget.src = nothing;
      }
    }}
    style={{ flexShrink: 0, borderRadius: '50%', backgroundColor: color, objectFit: 'cover' }}
  />
);
