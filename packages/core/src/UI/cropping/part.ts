import { type Part, type Size } from '@kelvo/platform/imagePicker';

/** How many times smaller than the largest part a part can be. Zooming in further would show single pixels. */
export const MAX_ZOOM = 5;

const between = (minimum: number, value: number, maximum: number) => Math.min(maximum, Math.max(minimum, value));

const inside = ({ x, y, width, height }: Part, photo: Size): Part => ({
  x: between(0, x, photo.width - width),
  y: between(0, y, photo.height - height),
  width,
  height,
});

/** The largest centred part of the photo with the aspect ratio of `wanted`. */
export function middlePart(photo: Size, wanted: Size): Part {
  const scale = Math.max(wanted.width / photo.width, wanted.height / photo.height);
  const width = wanted.width / scale;
  const height = wanted.height / scale;
  return { x: (photo.width - width) / 2, y: (photo.height - height) / 2, width, height };
}

export const zoomOf = (part: Part, photo: Size) => middlePart(photo, part).width / part.width;

/** Moves the part by `x` times its width and `y` times its height, but not beyond the edges of the photo. */
export const movedPart = (part: Part, photo: Size, { x, y }: { x: number; y: number }): Part =>
  inside({ ...part, x: part.x + x * part.width, y: part.y + y * part.height }, photo);

/** Zooms around the point `focus` of the part: (0, 0) is its top left corner, (1, 1) its bottom right corner. */
export function zoomedPart(part: Part, photo: Size, zoom: number, focus = { x: 0.5, y: 0.5 }): Part {
  const largest = middlePart(photo, part);
  const factor = between(1, zoom, MAX_ZOOM);
  const width = largest.width / factor;
  const height = largest.height / factor;
  return inside({ x: part.x + focus.x * (part.width - width), y: part.y + focus.y * (part.height - height), width, height }, photo);
}

/** The frame in which the part is shown: centred in the area, and as large as `margin` and its aspect ratio allow. */
export function fitFrame(area: Size, part: Size, margin: number): Part {
  const scale = Math.min((area.width - 2 * margin) / part.width, (area.height - 2 * margin) / part.height);
  const width = part.width * scale;
  const height = part.height * scale;
  return { x: (area.width - width) / 2, y: (area.height - height) / 2, width, height };
}
