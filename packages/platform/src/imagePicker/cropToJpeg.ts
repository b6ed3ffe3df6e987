/**
 * Turns a picture file into a JPEG of the wanted size, cutting off what doesn't fit its shape. The
 * file is decoded into a bitmap, whose centred part is then drawn, scaled, onto a canvas and
 * encoded.
 */
interface Size {
  width: number;
  height: number;
}

/** The largest part in the middle that has the wanted shape. */
export function middlePart(picture: Size, wanted: Size): Size & { x: number; y: number } {
  // The larger ratio makes the part fit inside the picture. For 4000 × 3000 and a wanted 1200 ×
  // 675, it is 0.3, so the part is 4000 × 2250 at x 0, y 375.
  const scale = Math.max(wanted.width / picture.width, wanted.height / picture.height);
  const width = wanted.width / scale;
  const height = wanted.height / scale;
  return { x: (picture.width - width) / 2, y: (picture.height - height) / 2, width, height };
}

async function jpegOf(canvas: HTMLCanvasElement, quality: number): Promise<Uint8Array> {
  const jpeg = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, 'image/jpeg', quality);
  });
  if (!jpeg) {
    throw new Error('The picture is too large for this browser');
  }
  return new Uint8Array(await jpeg.arrayBuffer());
}

/** Nothing of the original file is left in the result, the place where it was taken neither. */
export async function cropToJpeg(file: Blob, { quality, ...wanted }: Size & { quality: number }): Promise<Uint8Array> {
  const picture = await createImageBitmap(file, { imageOrientation: 'from-image' });
  try {
    const canvas = Object.assign(document.createElement('canvas'), wanted);
    const context = canvas.getContext('2d', { alpha: false });
    if (!context) {
      throw new Error('This browser can’t draw pictures');
    }
    // JPEG has no transparency: without this, see-through areas would turn black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, wanted.width, wanted.height);
    context.imageSmoothingQuality = 'high';
    const { x, y, width, height } = middlePart(picture, wanted);
    context.drawImage(picture, x, y, width, height, 0, 0, wanted.width, wanted.height);
    return await jpegOf(canvas, quality);
  } finally {
    // Frees the decoded pixels even when drawing or encoding throws.
    picture.close();
  }
}
