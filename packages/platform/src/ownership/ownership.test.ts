import { claimOwnership, takeOwnership } from '.';
import { beforeRestart } from '../restart';

test('a second one is told, can take over, and the first has written everything by then', async () => {
  const told: string[] = [];
  const end = beforeRestart(async () => {
    await Promise.resolve();
    told.push('written');
  });
  const owner = (name: string) => ({ onLost: () => told.push(`${name} lost it`) });
  const first = await claimOwnership('data', owner('first'));
  expect(await claimOwnership('data', owner('second'))).toBeNull();
  const second = await takeOwnership('data', owner('second'));
  expect(told).toEqual(['written', 'first lost it']);
  await first?.release();
  expect(await claimOwnership('data', owner('third'))).toBeNull();
  await second.release();
  expect(await claimOwnership('data', owner('third'))).not.toBeNull();
  end();
});
