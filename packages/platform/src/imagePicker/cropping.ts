import { listenerList } from '../listeners';
import { type Part, type Preview, type Size } from './photo';

/** A photo that the user is cropping. */
export interface Cropping {
  id: number;
  /** The size of the resulting picture. The chosen part has the same proportions. */
  wanted: Size;
  /** Takes a moment for large photos. Rejects when the photo can't be read, which ends the cropping. */
  preview: Promise<Preview>;
  /** Call this with the chosen part, or with null when the user cancels. The photo stays on the screen until the part is stored. */
  choose: (part: Part | null) => void;
  fail: (reason: unknown) => void;
}

const ignore = () => undefined;

let current: Cropping | undefined;
let lastId = 0;
const listeners = listenerList();

function show(next: Cropping | undefined) {
  current = next;
  listeners.tell();
}

/** For the component that displays the cropping. Mount it once, in the root of the app, beside everything else. */
export const cropping = { current: () => current, onChange: listeners.add };

/** Resolves with the result of `store` for the chosen part, or with null if the user cancels. */
export async function letUserCrop<Result>(
  wanted: Size,
  preview: Promise<Preview>,
  store: (part: Part) => Promise<Result>,
): Promise<Result | null> {
  let [choose, fail]: [Cropping['choose'], Cropping['fail']] = [ignore, ignore];
  const choice = new Promise<Part | null>((resolve, reject) => {
    [choose, fail] = [resolve, reject];
  });
  lastId += 1;
  const shown: Cropping = { id: lastId, wanted, preview, choose, fail };
  show(shown);
  try {
    const part = await Promise.race([choice, preview.then(() => choice)]);
    return part && (await store(part));
  } finally {
    if (current === shown) {
      show(undefined);
    }
    preview.then(
      ({ uri }) => {
        URL.revokeObjectURL(uri);
      },
      ignore, // the caller has already received this error
    );
  }
}
