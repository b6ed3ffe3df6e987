import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill';
import program from 'zxing-wasm/reader/zxing_reader.wasm';

import { type CodeKind } from './codeKinds';

const formats = { 'code-39': 'code_39', 'code-93': 'code_93', 'code-128': 'code_128', 'ean-13': 'ean_13' } as const;

// By default, the library downloads its WebAssembly file from a third-party server.
prepareZXingModule({ overrides: { locateFile: () => program } });

/** Returns a function that finds the codes in a picture. */
export function codeReader(kinds: readonly CodeKind[]): (picture: HTMLVideoElement) => Promise<{ value: string }[]> {
  const detector = new BarcodeDetector({ formats: kinds.map((kind) => formats[kind]) });
  return async (picture) => (await detector.detect(picture)).map(({ rawValue }) => ({ value: rawValue }));
}
