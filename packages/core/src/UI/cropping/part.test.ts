/*
 * Checks the geometry of cropping with plain numbers: the part to start with, then moving and
 * zooming it at the edges and limits.
 */
import { MAX_ZOOM, middlePart, movedPart, zoomedPart, zoomOf } from './part';

/**
 * Gives the values in the order of the keys: x, y, width, height.
 */
const rounded = (part: object) => Object.values(part).map((value: number) => Math.round(value));
const wide = { width: 1200, height: 675 };
const photo = { width: 3000, height: 4000 };

// For the wide photo the scale is max(0.3, 0.675), so the part is 1200 / 0.675 = 1778 wide and
// starts at (4000 - 1778) / 2 = 1111.
test.each([
  ['a wide photo', { width: 4000, height: 1000 }, wide, [1111, 0, 1778, 1000]],
  ['a high photo', photo, wide, [0, 1156, 3000, 1688]],
  ['a small photo of the right shape', { width: 16, height: 9 }, wide, [0, 0, 16, 9]],
  ['a high photo when a square is wanted', photo, { width: 240, height: 240 }, [0, 500, 3000, 3000]],
])('starts with the largest centred part of %s', (_, taken, wanted, part) => {
  expect(rounded(middlePart(taken, wanted))).toEqual(part);
});

test('keeps the part within the photo, and zooms around the given point', () => {
  const middle = middlePart(photo, wide);
  expect(rounded(movedPart(middle, photo, { x: 0.5, y: 0.5 }))).toEqual([0, 2000, 3000, 1688]);
  expect(rounded(movedPart(middle, photo, { x: 0, y: -9 }))).toEqual([0, 0, 3000, 1688]);

  const corner = zoomedPart(middle, photo, 2, { x: 1, y: 0 });
  expect(rounded(corner)).toEqual([1500, 1156, 1500, 844]);
  expect(zoomOf(corner, photo)).toBeCloseTo(2);
  // 0.3 is raised to 1, the largest part. Around the centre, x would be -750, so it becomes 0.
  expect(rounded(zoomedPart(corner, photo, 0.3))).toEqual([0, 734, 3000, 1688]);
  expect(zoomOf(zoomedPart(corner, photo, 99), photo)).toBeCloseTo(MAX_ZOOM);
});
