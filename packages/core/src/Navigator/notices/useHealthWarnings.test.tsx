import { AlertHost } from '@kelvo/platform/alerts';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from 'redux';

import { LanguageProvider, setLanguageFacts } from '../../Language';
import { enqueueTrackingWarningActionCreator, tracking } from '../../Tracking';
import { useHealthWarnings } from './useHealthWarnings';

jest.mock('@kelvo/platform/interactions', () => ({ runAfterInteractions: (task: () => void) => task() }));

function Warnings() {
  useHealthWarnings();
  return null;
}

test('two warnings are shown one after the other, each with what can’t wait', async () => {
  setLanguageFacts({ storedLanguage: () => 'en', onboardingDoneOnDate: () => undefined });
  const store = createStore(combineReducers({ tracking }));
  await act(async () => {
    render(
      <Provider store={store}>
        <LanguageProvider>
          <Warnings />
        </LanguageProvider>
        <AlertHost />
      </Provider>,
    );
  });
  act(() => {
    store.dispatch(enqueueTrackingWarningActionCreator('BLOOD_IN_STOOL'));
    store.dispatch(enqueueTrackingWarningActionCreator('EXTREME_PAIN'));
  });
  const understand = () => fireEvent.click(screen.getByRole('button', { name: 'Understood' }));
  const text = () => screen.getByRole('alertdialog', { name: 'Warning!' }).textContent;
  expect(text()).toMatch(/You added blood to your stool tracking\..*call 112 at once.*call your doctor today/s);
  understand();
  expect(text()).toMatch(/You added extreme symptom-levels.*call 112 at once/s);
  understand();
  expect(screen.queryByRole('alertdialog')).toBeNull();
});
