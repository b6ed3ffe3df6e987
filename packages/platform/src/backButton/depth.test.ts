import { depthOf, type NavigatorState } from './depth';

const stack = (...inner: (NavigatorState | undefined)[]): NavigatorState => ({
  index: inner.length - 1,
  routes: inner.map((state) => ({ state })),
});
const none = undefined;

test.each<[string, NavigatorState | undefined, number]>([
  ['no navigation state yet', none, 0],
  ['only the first screen', stack(none), 0],
  ['two screens above the first one', stack(none, none, none), 2],
  ['a nested stack of three screens, below another screen', stack(stack(none, none, none), none), 3],
  [
    'tabs with nested stacks, after one change of tab',
    { index: 1, routes: [{ state: stack(none, none) }, { state: stack(none, none) }], history: [0, 1] },
    2,
  ],
  ['a state without an index', { routes: [{}, {}] }, 1],
])('counts the possible Back presses: %s', (_name, state, depth) => {
  expect(depthOf(state)).toBe(depth);
});
