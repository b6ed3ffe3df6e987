import { windowSize } from '@kelvo/platform/window';
import { PixelRatio } from 'react-native';

const marker = '/image/upload/';

interface Picture {
  url: string;
  /** The size it is drawn in, in points. */
  width?: number;
  height?: number;
  forceJPG?: boolean;
}

/** Asks the picture server for no more pixels than are drawn. */
export function resizedCloudinaryImage({ url, width, height, forceJPG = true }: Picture): string {
  const start = url.indexOf(marker);
  const remainder = start < 0 ? '' : url.slice(start + marker.length);
  if (!remainder) {
    return url;
  }
  const ratio = PixelRatio.get();
  // With more than 2 pixels per point, the size is always twice that of the window, so that all uses of a picture share one download.
  const pixels = (asked: number, ofWindow: number) => (ratio > 2 ? Math.ceil(ofWindow * 2) : Math.round(asked * ratio));
  const size = windowSize();
  const segment = [
    width && `w_${pixels(width, size.width)}`,
    height && `h_${pixels(height, size.height)}`,
    Boolean(width) !== Boolean(height) && 'c_scale',
  ]
    .filter(Boolean)
    .join(',');
  const file = forceJPG ? remainder.replace(/\.[^.]*$/, '.jpg') : remainder;
  return `${url.slice(0, start)}${marker}${segment && `${segment}/`}${file}`;
}
