import { fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { onBackPress } from '@kelvo/platform/backButton';

import { KeyboardLayout, MainLayout, NavigationHeader, SafeAreaViewWithInsets, type KeyboardLayoutProps } from '.';
import { InGerman } from '../testing/InGerman';

/** Whether the screen lets the phone's back key through to the handlers of the screens below. */
function backPasses(screenInFront: ReactNode): boolean {
  const below = jest.fn(() => true);
  const remove = onBackPress(below);
  const { unmount } = render(screenInFront, { wrapper: InGerman });
  fireEvent.keyUp(document.body, { key: 'Escape' });
  unmount();
  remove();
  return below.mock.calls.length > 0;
}

test.each([
  ['a back button', { showBackBtn: true }, true],
  ['its default props', {}, true],
  ['no back button', { showBackBtn: false }, false],
  ['an empty space', { showEmptyBackBtn: true }, false],
  ['a back button and an empty space', { showBackBtn: true, showEmptyBackBtn: true }, false],
])('MainLayout with %s (%j) lets the back key through: %s', (_, props, goesOn) => {
  expect(backPasses(<MainLayout isSafeArea {...props} />)).toBe(goesOn);
});

const all: KeyboardLayoutProps = {
  continueBtnTitle: 'Weiter',
  onContinueBtnPress: () => undefined,
  continueBtnTestID: 'continue',
  continueBtnAccessibilityLabel: 'Weiter',
};

test.each<[string, KeyboardLayoutProps, string[]]>([
  ['the continue button with all four of its props', all, ['Weiter']],
  ['no continue button when one of them is missing', { ...all, continueBtnTestID: undefined }, []],
  [
    '`renderContinueBtn` instead of the continue button, and `renderExtraBottom`',
    { ...all, renderContinueBtn: () => <Text>Los</Text>, renderExtraBottom: () => <Text>Hilfe</Text> },
    ['Los', 'Hilfe'],
  ],
])('KeyboardLayout shows %s', (_, props, texts) => {
  const { container } = render(<KeyboardLayout {...props} />, { wrapper: InGerman });
  expect(container.textContent).toBe(texts.join(''));
});

test('SafeAreaViewWithInsets applies only the insets of the given edges, and adds the padding of its style inside', () => {
  const insets = { top: 24, bottom: 34, left: 0, right: 0 };
  render(
    <SafeAreaInsetsContext.Provider value={insets}>
      <SafeAreaViewWithInsets testID="view" edges={['top']} style={{ paddingTop: 8, backgroundColor: 'red' }} />
    </SafeAreaInsetsContext.Provider>,
  );
  const outer = screen.getByTestId('view');
  expect([outer.style.paddingTop, outer.style.paddingBottom]).toEqual(['24px', '']);
  expect((outer.firstElementChild as HTMLElement).style.paddingTop).toBe('8px');
});

test('NavigationHeader re-renders only if a prop has changed or `shouldUpdate` is set', () => {
  const drawn = jest.spyOn(NavigationHeader.prototype, 'render');
  const draw = (title: string, shouldUpdate: boolean) => <NavigationHeader title={title} shouldUpdate={shouldUpdate} />;
  const { rerender } = render(draw('Profil', false), { wrapper: InGerman });
  drawn.mockClear();
  rerender(draw('Profil', false));
  expect(drawn).not.toHaveBeenCalled();
  rerender(draw('Konto', true));
  rerender(draw('Konto', true));
  expect(drawn).toHaveBeenCalledTimes(2);
});
