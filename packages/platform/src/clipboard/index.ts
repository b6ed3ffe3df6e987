/** `write` and `read` reject when the browser refuses access to the clipboard. */
export const clipboard = {
  write(text: string): Promise<void> {
    return navigator.clipboard.writeText(text);
  },
  read(): Promise<string> {
    return navigator.clipboard.readText();
  },
};
