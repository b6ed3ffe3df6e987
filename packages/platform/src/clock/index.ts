let source: (() => number) | null = null;

/** The one clock of the app, in milliseconds since 1970. */
export function nowMs(): number {
  return source ? source() : Date.now();
}

export function now(): Date {
  return new Date(nowMs());
}

/** Sets the clock in tests and demos; `null` gives the device's clock back. */
export function setClock(newSource: (() => number) | null): void {
  source = newSource;
}

/** Rejects when `work` takes longer than `milliseconds`. `work` itself isn't stopped. */
export function within<Result>(milliseconds: number, work: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error(`No answer after ${milliseconds} ms`));
    }, milliseconds);
    work.then(resolve, reject).finally(() => {
      clearTimeout(timer);
    });
  });
}

/** Lets the page handle events and render before expensive work goes on. */
export const nextTask = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
