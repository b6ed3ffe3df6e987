import { type CodeKind } from './codeKinds';

const wanted = { facingMode: { ideal: 'environment' }, width: { ideal: 1280 }, height: { ideal: 720 } };
/** The pause between two readings. Reading a picture takes about 30 ms; the rest of the time is left to the app. */
const pauseMs = 200;

const pause = () =>
  new Promise((resolve) => {
    setTimeout(resolve, pauseMs);
  });

/** Shows the camera's picture and reports the codes in it until the signal is aborted. */
export async function watchForCodes(
  video: HTMLVideoElement,
  kinds: CodeKind[],
  signal: AbortSignal,
  report: (codes: { value: string }[]) => void,
): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: wanted });
  const end = () => {
    stream.getTracks().forEach((track) => {
      track.stop();
    });
    video.srcObject = null;
  };
  if (signal.aborted) {
    end();
    return;
  }
  signal.addEventListener('abort', end);
  video.srcObject = stream;
  await video.play();
  const { codeReader } = await import('./codeReader');
  const read = codeReader(kinds);
  while (!signal.aborted) {
    const codes = video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA ? await read(video) : [];
    if (codes.length > 0 && !signal.aborted) {
      report(codes);
    }
    await pause();
  }
}
