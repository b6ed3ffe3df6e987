import { depthOf, type NavigatorState } from './depth';

const stack = (...inner: (NavigatorState | undefined)[]): NavigatorState => ({
  index: inner.length - 1,
  routes: inner.map((state) => ({ state })),
});
const none = undefined;

test.each<[string, NavigatorState | undefined, number]>([
  ['nothing drawn yet', none, 0],
  ['first screen', stack(none), 0],
  ['two screens above it', stack(none, none, none), 2],
  ['a finished stack below a new screen', stack(stack(none, none, none), none), 3],
  [
    'tabs with a stack, after one change of tab',
    { index: 1, routes: [{ state: stack(none, none) }, { state: stack(none, none) }], history: [0, 1] },
    2,
  ],
  ['a state that is not complete yet', { routes: [{}, {}] }, 1],
])('%s', (_name, state, depth) => {
  expect(depthOf(state)).toBe(depth);
});
