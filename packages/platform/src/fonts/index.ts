/** The addresses of a font's files. */
export interface FontFiles {
  latin: string;
  /** The file with the additional letters of Polish, Czech or Turkish names. Omitted when the font has none. */
  extended?: string;
  /** Until the files have loaded, texts are shown in a font of the phone. Unless this is set, that font has serifs. */
  isSansSerif?: boolean;
}

interface RegisteredFont {
  address: string;
  data?: Promise<string>;
}

const registered = new Map<string, RegisteredFont>();

const EXTENDED = 'U+100-130,U+132-151,U+154-24F,U+1E00-1EFF';
const PHONE_FONTS = ['Roboto', 'Helvetica Neue', 'Arial', 'Liberation Sans'].map((name) => `local("${name}")`).join();

/** Registers font files under the names that the app uses. The browser downloads a file when a text first needs it. */
export function registerFonts(fonts: Record<string, FontFiles>): void {
  // For each letter, the browser uses the last rule of the name that covers the letter and whose file has loaded.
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

/** The font file as a "data:" URL, for embedded pages that can't load the app's files. `undefined` when the file can't be loaded. */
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
    return undefined; // the text is shown in the system's font
  }
}
