export interface Size {
  width: number;
  height: number;
}

/** In pixels of the photo after it was turned upright. */
export interface Part extends Size {
  x: number;
  y: number;
}

export interface Preview extends Size {
  /** The URL of a smaller copy. `width` and `height` are those of the photo itself. */
  uri: string;
}

/**
 * The longest side of a preview, in pixels. This is sharp on every phone. The photo itself may have fifty million pixels, which would make
 * every touch slow.
 */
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
 * Gives `draw` the photo turned upright, however the phone was held. Browsers do this by default. Don't ask for it with `imageOrientation`:
 * browsers first called this value "none" and now call it "from-image". iPhones that know only the old name reject the new one, and every
 * photo would fail.
 */
async function withPicture<Result>(file: Blob, draw: (picture: ImageBitmap) => Promise<Result>): Promise<Result> {
  const picture = await createImageBitmap(file);
  try {
    return await draw(picture);
  } finally {
    picture.close(); // frees up to 200 MB at once, which a phone needs
  }
}

/** The caller must revoke the preview's `uri`. */
export const previewOf = (file: Blob): Promise<Preview> =>
  withPicture(file, async (picture) => {
    const { width, height } = picture;
    const scale = Math.min(1, LONGEST_PREVIEW / Math.max(width, height));
    const size = { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
    return { width, height, uri: URL.createObjectURL(await jpegOf(picture, { x: 0, y: 0, width, height }, size, 0.85)) };
  });

/** The result contains none of the original file's metadata, such as the place where the photo was taken. */
export const cropToJpeg = (file: Blob, part: Part, { quality, ...size }: Size & { quality: number }): Promise<Uint8Array> =>
  withPicture(file, async (picture) => new Uint8Array(await (await jpegOf(picture, part, size, quality)).arrayBuffer()));
