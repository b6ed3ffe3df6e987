/** The addresses of a font's files. */
export interface FontFiles {
  latin: string;
  /** The letters that Polish, Czech or Turkish names have besides. */
  extended?: string;
  /** Until the files are there, texts stand in the phone's own font: without this word in one with serifs. */
  isSansSerif?: boolean;
}

interface RegisteredFont {
  address: string;
  data?: Promise<string>;
}

const registered = new Map<string, RegisteredFont>();

const EXTENDED = 'U+100-130,U+132-151,U+154-24F,U+1E00-1EFF';
const PHONE_FONTS = ['Roboto', 'Helvetica Neue', 'Arial', 'Liberation Sans'].map((name) => `local("${name}")`).join();

/** Makes font files known under the names that the app uses. A file is fetched when a text first needs it. */
export function registerFonts(fonts: Record<string, FontFiles>): void {
  // Of several rules for a name the last one counts, as far as it has the letter and its file is there.
  const rules = Object.entries(fonts).flatMap(([name, { latin, extended, isSansSerif }]) => {
    registered.set(name, { address: latin });
    const family = `@font-face{font-family:"${name}"`;
    return [
      isSansSerif ? `${family};src:${PHONE_FONTS}}` : '',
      `${family};src:url("${latin}");font-display:swap}`,
      extended ? `${family};src:url("${extended}");font-display:swap;unicode-range:${EXTENDED}}` : '',
    ];
  });
  const style = document.createElement('style');
  style.textContent = rules.join('\n');
  document.head.append(style);
}

async function read(address: string): Promise<string> {
  const file = await (await fetch(address)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => {
      resolve(reader.result as string);
    };
    reader.onerror = () => {
      reject(reader.error ?? new Error('A font could not be read'));
    };
    reader.readAsDataURL(file);
  });
}

/** The file as a "data:" address, for pages that can't fetch anything of the app. Nothing when it can't be had. */
export async function fontData(name: string): Promise<string | undefined> {
  const font = registered.get(name);
  if (!font) {
    return undefined;
  }
  font.data ??= read(font.address);
  try {
    return await font.data;
  } catch {
    delete font.data;
    return undefined; // the text shows in the system's font
  }
}
