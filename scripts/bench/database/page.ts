// Runs in the browser, and does the same work with each database.
import { dayOf, entryCount, entryOf, foodCount, foodOf } from './content';
import { dexie } from './dexie';
import { type Engine } from './engine';
import { loki } from './loki';
import { ours } from './ours';

const engines: Record<string, Engine> = { ours, Dexie: dexie, LokiJS: loki };

async function timed(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** The median of the times. */
async function typical(count: number, time: (turn: number) => Promise<number>): Promise<number> {
  const times: number[] = [];
  for (let turn = 0; turn < count; turn++) {
    times.push(await time(turn));
  }
  return times.sort((a, b) => a - b)[count >> 1] ?? 0;
}

const numbers = (count: number, from = 0) => Array.from({ length: count }, (_, index) => from + index);

async function fill(engine: Engine): Promise<void> {
  await engine.open();
  await engine.save([], numbers(foodCount).map(foodOf));
  for (let from = 0; from < entryCount; from += 750) {
    await engine.save(numbers(Math.min(750, entryCount - from), from).map(entryOf));
  }
  await engine.close();
}

/** Returns the times, and the numbers of records that were found. These must be the same for all databases. */
async function measure(engine: Engine): Promise<{ times: Record<string, number>; found: number[] }> {
  const times: Record<string, number> = {};
  const found: number[] = [];
  let next = entryCount;
  times.open = await timed(engine.open);
  times['first journal day'] = await timed(() => engine.day(...dayOf(0)));
  times['journal day'] = await typical(300, (turn) => timed(() => engine.day(...dayOf(turn))));
  if (engine === ours) {
    times['save, script thread'] = await typical(100, async () => {
      let saving: Promise<void> | undefined;
      const time = await timed(async () => {
        saving = engine.save([entryOf(next++)]);
        // Includes the code that starts writing to the disk, which runs in a microtask.
        await Promise.resolve();
      });
      await saving;
      return time;
    });
  }
  next = entryCount + 100;
  times['save until it is on the disk'] = await typical(50, () => timed(() => engine.save([entryOf(next++)])));
  times['whole journal, newest first, after a save'] = await typical(10, async () => {
    await engine.save([entryOf(next++)]);
    return timed(engine.newestFirst);
  });
  times['6,000 foods by the beginning of the name'] = await typical(50, (turn) =>
    timed(() => engine.foodsThatBeginWith(`food number ${turn}`)),
  );
  times['6,000 foods by a part of the name'] = await typical(50, (turn) => timed(() => engine.foodsWith(`R ${turn}`)));
  times['1,000 foods by their ids'] = await typical(20, (turn) =>
    timed(() => engine.foodsById(numbers(1000).map((index) => index * 5 + turn))),
  );
  found.push((await engine.day(...dayOf(5))).length, await engine.foodsThatBeginWith('FOOD number 12'), await engine.foodsWith('R 12'));
  found.push(await engine.foodsById([1, 2, 3]));
  await engine.close();
  return { times, found };
}

Object.assign(globalThis, {
  bench: { names: Object.keys(engines), fill: (name: string) => fill(engines[name]), measure: (name: string) => measure(engines[name]) },
});
