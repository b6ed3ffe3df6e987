import { type Part, type Size } from '@kelvo/platform/imagePicker';

/** How many times the part can be smaller than the largest one. More would show single pixels. */
export const MAX_ZOOM = 5;

const between = (minimum: number, value: number, maximum: number) => Math.min(maximum, Math.max(minimum, value));

const inside = ({ x, y, width, height }: Part, photo: Size): Part => ({
  x: between(0, x, photo.width - width),
  y: between(0, y, photo.height - height),
  width,
  height,
});

/** The largest part in the middle that has the wanted shape. */
export function middlePart(photo: Size, wanted: Size): Part {
  const scale = Math.max(wanted.width / photo.width, wanted.height / photo.height);
  const width = wanted.width / scale;
  const height = wanted.height / scale;
  return { x: (photo.width - width) / 2, y: (photo.height - height) / 2, width, height };
}

export const zoomOf = (part: Part, photo: Size) => middlePart(photo, part).width / part.width;

/** `x` and `y` are widths and heights of the part. */
export const movedPart = (part: Part, photo: Size, { x, y }: { x: number; y: number }): Part =>
  inside({ ...part, x: part.x + x * part.width, y: part.y + y * part.height }, photo);

/** What lies at `focus` stays where it is: 0 is the part's left or upper edge, 1 the other one. */
export function zoomedPart(part: Part, photo: Size, zoom: number, focus = { x: 0.5, y: 0.5 }): Part {
  const largest = middlePart(photo, part);
  const factor = between(1, zoom, MAX_ZOOM);
  const width = largest.width / factor;
  const height = largest.height / factor;
  return inside({ x: part.x + focus.x * (part.width - width), y: part.y + focus.y * (part.height - height), width, height }, photo);
}

/** Where the part is drawn: as large as its shape allows, in the middle of the area. */
export function frameIn(area: Size, part: Size, margin: number): Part {
  const scale = Math.min((area.width - 2 * margin) / part.width, (area.height - 2 * margin) / part.height);
  const width = part.width * scale;
  const height = part.height * scale;
  return { x: (area.width - width) / 2, y: (area.height - height) / 2, width, height };
}
