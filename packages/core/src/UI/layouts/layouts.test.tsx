import { fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { onBackPress } from '@kelvo/platform/backButton';

import { KeyboardLayout, MainLayout, NavigationHeader, SafeAreaViewWithInsets, type KeyboardLayoutProps } from '.';
import { InGerman } from '../testing/InGerman';

/** Whether the phone's back key gets past the screen to what lies below. */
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
  ['nothing said', {}, true],
  ['no back button', { showBackBtn: false }, false],
  ['an empty place', { showEmptyBackBtn: true }, false],
  ['both', { showBackBtn: true, showEmptyBackBtn: true }, false],
])('with %s, the back key goes on: %s', (_, props, goesOn) => {
  expect(backPasses(<MainLayout isSafeArea {...props} />)).toBe(goesOn);
});

const all: KeyboardLayoutProps = {
  continueBtnTitle: 'Weiter',
  onContinueBtnPress: () => undefined,
  continueBtnTestID: 'continue',
  continueBtnAccessibilityLabel: 'Weiter',
};

test.each<[string, KeyboardLayoutProps, string[]]>([
  ['all of them', all, ['Weiter']],
  ['one missing', { ...all, continueBtnTestID: undefined }, []],
  [
    'a button of its own',
    { ...all, renderContinueBtn: () => <Text>Los</Text>, renderExtraBottom: () => <Text>Hilfe</Text> },
    ['Los', 'Hilfe'],
  ],
])('the foot of a form with %s', (_, props, texts) => {
  const { container } = render(<KeyboardLayout {...props} />, { wrapper: InGerman });
  expect(container.textContent).toBe(texts.join(''));
});

test("a view keeps clear of the notch on its edges only, and adds its style's own padding inside", () => {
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

test('a header bar redraws when something changed, or when it is told to', () => {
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
