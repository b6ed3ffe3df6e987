/*
 * Paints a bar code into the brightness plane of a picture and saves it as an uncompressed
 * YUV4MPEG2 video of two identical frames.
 */
import { writeFileSync } from 'node:fs';

import bwipjs from 'bwip-js/node';

const WIDTH = 640;
const HEIGHT = 480;

/** Writes a video for Chromium's fake camera: a still picture of a package's bar code (EAN-13). */
export function writeBarCodeVideo(file: string, ean: string): void {
  const [symbol] = bwipjs.raw({ bcid: 'ean13', text: ean }) as { sbs: number[] }[];
  const bars = symbol?.sbs ?? [];
  const modules = bars.reduce((sum, width) => sum + width, 0);
  // Whole pixels per module keep the proportions of the bars exact. With 95 modules the scale is
  // floor(560 / 95) = 5, so the code is 475 pixels wide and starts at x = 82.
  const scale = Math.floor((WIDTH - 80) / modules);
  const row = new Uint8Array(WIDTH).fill(255);
  let x = Math.floor((WIDTH - scale * modules) / 2);
  for (const [index, width] of bars.entries()) {
    const end = x + width * scale;
    // The widths alternate between bar and gap, beginning with a bar, so even places are painted
    // black.
    if (index % 2 === 0) {
      row.fill(0, x, end);
    }
    x = end;
  }
  const light = new Uint8Array(WIDTH * HEIGHT).fill(255);
  for (let y = HEIGHT / 4; y < (HEIGHT * 3) / 4; y++) {
    light.set(row, y * WIDTH);
  }
  // In 4:2:0 each of the two colour planes has a quarter of the pixels, together half; 128 means
  // no colour.
  const grey = new Uint8Array((WIDTH * HEIGHT) / 2).fill(128);
  const picture = Buffer.concat([Buffer.from('FRAME\n'), light, grey]);
  writeFileSync(file, Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`), picture, picture]));
}
