const flag = (code: string) => String.fromCodePoint(...Array.from(code, (letter) => letter.charCodeAt(0) - 65 + 0x1f1e6));

/** Whether the system can draw flag emojis. Some systems draw two boxes or letters instead, all in one colour. */
function hasFlags(): boolean {
  const context = globalThis.OffscreenCanvas && new OffscreenCanvas(24, 24).getContext('2d');
  if (!context) {
    return true;
  }
  context.font = '20px sans-serif';
  context.fillText(flag('DE'), 0, 20);
  const { data } = context.getImageData(0, 0, 24, 24);
  return data.some((red, index) => index % 4 === 0 && red !== data[index + 2]);
}

/** Returns a function that turns a country code into its flag emoji, or returns the code itself if the system has no flags. */
export const flagMaker = (): ((code: string) => string) => (hasFlags() ? flag : (code) => code);
