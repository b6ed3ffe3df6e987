export interface Size {
  width: number;
  height: number;
}

/** In pixels of the photo as it is seen, so turned upright. */
export interface Part extends Size {
  x: number;
  y: number;
}

export interface Preview extends Size {
  /** A smaller copy. The size beside it is the photo's own. */
  uri: string;
}

/** Sharp on every phone. The photo itself may have fifty million pixels, and each touch would wait for them. */
const LONGEST_PREVIEW = 2048;

async function jpegOf(picture: ImageBitmap, { x, y, width, height }: Part, size: Size, quality: number): Promise<Blob> {
  const canvas = Object.assign(document.createElement('canvas'), size);
  const context = canvas.getContext('2d', { alpha: false });
  if (!context) {
    throw new Error('This browser can’t draw pictures');
  }
  context.fillStyle = '#fff';
  context.fillRect(0, 0, size.width, size.height);
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, x, y, width, height, 0, 0, size.width, size.height);
  const jpeg = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, 'image/jpeg', quality);
  });
  if (!jpeg) {
    throw new Error('The picture is too large for this browser');
  }
  return jpeg;
}

/**
 * The photo as it is seen, whichever way the phone was held. Browsers turn it without being told: they called that "none" once and
 * call it "from-image" now, and iPhones that know only the old name refuse the new one, and so every photo.
 */
async function withPicture<Result>(file: Blob, draw: (picture: ImageBitmap) => Promise<Result>): Promise<Result> {
  const picture = await createImageBitmap(file);
  try {
    return await draw(picture);
  } finally {
    picture.close(); // up to 200 MB, which a phone wants back at once
  }
}

/** The caller releases its address. */
export const previewOf = (file: Blob): Promise<Preview> =>
  withPicture(file, async (picture) => {
    const { width, height } = picture;
    const scale = Math.min(1, LONGEST_PREVIEW / Math.max(width, height));
    const size = { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
    return { width, height, uri: URL.createObjectURL(await jpegOf(picture, { x: 0, y: 0, width, height }, size, 0.85)) };
  });

/** Nothing of the original file is left in the result, the place where it was taken neither. */
export const cropToJpeg = (file: Blob, part: Part, { quality, ...size }: Size & { quality: number }): Promise<Uint8Array> =>
  withPicture(file, async (picture) => new Uint8Array(await (await jpegOf(picture, part, size, quality)).arrayBuffer()));
