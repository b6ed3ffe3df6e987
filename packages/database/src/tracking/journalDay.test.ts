import { spawnSync } from 'node:child_process';

/** Runs the function in a child process with Berlin's time zone. Setting `TZ` in the test has no effect, as Jest copies `process.env`. */
function changeOverTimesInBerlin(moments: string[]): string[] {
  const script = `
    const { getChangeOverTimeForDate } = require(${JSON.stringify(`${__dirname}/journalDay.ts`)});
    const dates = ${JSON.stringify(moments)}.map((moment) => new Date(moment));
    const starts = dates.map(getChangeOverTimeForDate);
    if (starts.some((start, index) => start === dates[index])) throw new Error('the same date');
    console.log(JSON.stringify([...starts, ...dates]));`;
  const { stdout, stderr } = spawnSync(process.execPath, ['--import', 'tsx', '-e', script], {
    env: { ...process.env, TZ: 'Europe/Berlin' },
    encoding: 'utf8',
  });
  expect(stderr).toBe('');
  return JSON.parse(stdout) as string[];
}

test('starts a journal day at 04:00, also around a clock change, and leaves the given date unchanged', () => {
  const days = [
    { moment: '2026-05-05T01:59:59.999Z', start: '2026-05-04T02:00:00.000Z' },
    { moment: '2026-05-05T02:00:00.000Z', start: '2026-05-05T02:00:00.000Z' },
    { moment: '2026-05-05T21:30:00.000Z', start: '2026-05-05T02:00:00.000Z' },
    // On 29 March the clock goes from 02:00 to 03:00, on 25 October from 03:00 to 02:00.
    { moment: '2026-03-29T01:30:00.000Z', start: '2026-03-28T03:00:00.000Z' },
    { moment: '2026-03-30T01:30:00.000Z', start: '2026-03-29T02:00:00.000Z' },
    { moment: '2026-10-25T02:30:00.000Z', start: '2026-10-24T02:00:00.000Z' },
    { moment: '2026-10-25T03:00:00.000Z', start: '2026-10-25T03:00:00.000Z' },
  ];
  const moments = days.map(({ moment }) => moment);
  expect(changeOverTimesInBerlin(moments)).toEqual([...days.map(({ start }) => start), ...moments]);
});
