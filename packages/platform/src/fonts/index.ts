import { Asset } from 'expo-asset';

/** Makes font files known under the names that the app uses. A file is fetched when a text first needs it. */
export function registerFonts(fonts: Record<string, number>): void {
  const rules = Object.entries(fonts).map(
    ([name, file]) => `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}");font-display:swap}`,
  );
  const style = document.createElement('style');
  style.textContent = rules.join('\n');
  document.head.append(style);
}
