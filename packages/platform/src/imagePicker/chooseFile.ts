/** Must be called while the user's touch is still being handled: the browser opens its chooser for nothing else. */
export function chooseFile(accept: string, isFromCamera: boolean): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  if (isFromCamera) {
    input.setAttribute('capture', 'environment');
  }
  // In the page, or Safari may clear it away while the chooser is open.
  document.body.append(input);
  return new Promise<File | null>((resolve) => {
    const answer = () => {
      resolve(input.files?.[0] ?? null);
    };
    input.addEventListener('change', answer);
    input.addEventListener('cancel', answer);
    input.click();
  }).finally(() => {
    input.remove();
  });
}
