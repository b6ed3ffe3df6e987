import { runInThisContext } from 'node:vm';

/** A test file's days follow the clocks of Berlin, which change in March and October; those that it names outside of tests, too. */
export function followBerlinTime(): void {
  // Tests have a copy of the process: only the real one sets the clock.
  const { env } = runInThisContext('process') as NodeJS.Process;
  const zone = env.TZ ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
  env.TZ = 'Europe/Berlin';
  afterAll(() => {
    env.TZ = zone;
  });
}
