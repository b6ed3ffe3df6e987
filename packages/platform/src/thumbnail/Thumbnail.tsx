interface ThumbnailProps {
  source?: string;
  size: number;
  /** The background colour. It is visible until the picture has loaded. */
  color: string;
}

/**
 * A small round picture for the rows of long lists. It has no label, because the row says what it shows. It exists because the usual image
 * component does so much work for each row that a search would stutter. The picture is a CSS background: an image element would show the
 * previous picture until the next one has loaded, and the browser's icon for a broken image when loading fails.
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
