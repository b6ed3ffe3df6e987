import { listenerList } from '../listeners';
import { type Part, type Preview, type Size } from './photo';

/** A photo of which the user chooses the part that stays. */
export interface Cropping {
  id: number;
  /** The part gets the shape of the picture that is wanted. */
  wanted: Size;
  /** Large photos take a moment. One that can't be read ends the cropping. */
  preview: Promise<Preview>;
  /** With null the user cancels. The photo stays on the screen until its part is stored. */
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

/** For the page that draws it. It stands in the root of the app, beside everything else. */
export const cropping = { current: () => current, onChange: listeners.add };

/** Answers with what was made of the chosen part, or with null if the user cancels. */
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
      ignore, // the caller has heard of it
    );
  }
}
