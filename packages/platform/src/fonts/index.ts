import { Asset } from 'expo-asset';

interface FontFile {
  address: string;
  data?: Promise<string>;
}

const registered = new Map<string, FontFile>();

/** Makes font files known under the names that the app uses. A file is fetched when a text first needs it. */
export function registerFonts(fonts: Record<string, number>): void {
  const rules = Object.entries(fonts).map(([name, file]) => {
    const address = Asset.fromModule(file).uri;
    registered.set(name, { address });
    return `@font-face{font-family:"${name}";src:url("${address}");font-display:swap}`;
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
