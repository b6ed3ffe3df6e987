interface ThumbnailProps {
  source?: string;
  size: number;
  /** Behind the picture, and in its place until it has come. */
  color: string;
}

/** A small round picture for the rows of long lists. The usual one does so much for each row that a search would stutter. */
export const Thumbnail = ({ source, size, color }: ThumbnailProps) => (
  <img
    alt="" // the row says what it shows
    src={source}
    width={size}
    height={size}
    draggable={false}
    // Without a network some browsers draw their sign for a broken picture.
    onError={({ currentTarget }) => {
      currentTarget.removeAttribute('src');
    }}
    style={{ flexShrink: 0, borderRadius: '50%', backgroundColor: color, objectFit: 'cover' }}
  />
);
