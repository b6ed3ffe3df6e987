import { claimOwnership, takeOwnership } from '.';
import { beforeInterruption, beforeRestart } from '../restart';

test('a second owner is refused but can take over, after the first one has saved everything, including unfinished work', async () => {
  const told: string[] = [];
  const forget = beforeInterruption(async () => {
    told.push('saved what was open');
  });
  const end = beforeRestart(async () => {
    await Promise.resolve();
    told.push('written');
  });
  const owner = (name: string) => ({ onLost: () => told.push(`${name} lost it`) });
  const first = await claimOwnership('data', owner('first'));
  expect(await claimOwnership('data', owner('second'))).toBeNull();
  const second = await takeOwnership('data', owner('second'));
  expect(told).toEqual(['saved what was open', 'written', 'first lost it']);
  await first?.release();
  expect(await claimOwnership('data', owner('third'))).toBeNull();
  await second.release();
  expect(await claimOwnership('data', owner('third'))).not.toBeNull();
  end();
  forget();
});
