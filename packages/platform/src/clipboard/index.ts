/** Both reject when the browser refuses. */
export const clipboard = {
  write(text: string): Promise<void> {
    return navigator.clipboard.writeText(text);
  },
  read(): Promise<string> {
    return navigator.clipboard.readText();
  },
};
