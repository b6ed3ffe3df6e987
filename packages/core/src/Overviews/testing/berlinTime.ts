import { runInThisContext } from 'node:vm';

/** Makes a test file use Berlin's time zone, in which the clocks change. Call it at the top of the file, before any date is created. */
export function followBerlinTime(): void {
  // Jest gives tests a copy of `process`; only the real one changes the time zone.
  const { env } = runInThisContext('process') as NodeJS.Process;
  const zone = env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
  env.TZ = 'Europe/Berlin';
  afterAll(() => {
    env.TZ = zone;
  });
}
