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
