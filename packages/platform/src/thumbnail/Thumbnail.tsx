interface ThumbnailProps {
  source?: string;
  size: number;
  /** Behind the picture, and in its place until it has come. */
  color: string;
}

/**
 * A small round picture for the rows of long lists; the row says what it shows. The usual one does so much for each row that a search
 * would stutter. It is a background because an image element goes on showing the former food until the next picture has come, and a
 * broken one the browser's sign for it.
 */
export const Thumbnail = ({ source, size, color }: ThumbnailProps) => (
  <div
    style={{
      flexShrink: 0,
      width: size,
      height: size,
      borderRadius: '50%',
      backgroundColor: color,
      backgroundImage: source && `url(${JSON.stringify(source)})`,
      backgroundPosition: 'center',
      backgroundSize: 'cover',
    }}
  />
);
