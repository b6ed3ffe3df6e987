import { NavigationContext } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, screen, waitFor } from '@testing-library/react';
import { type ComponentProps } from 'react';

import { api } from '../../../Api';
import { ToastProvider } from '../../../UI/toasts';
import { InGerman } from '../../../UI/testing/InGerman';
import { useCheckPoint } from './useCheckPoint';

type Navigation = ComponentProps<typeof NavigationContext>['value'];

/** Saves a sign-up step. `isStillHere` says whether the user is still on the same screen when the server responds. */
async function save({ status, isStillHere }: { status: number; isStillHere: boolean }) {
  const queries = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } });
  const navigation = { isFocused: () => isStillHere } as Navigation;
  const onSaved = jest.fn();
  let answer: () => void = () => undefined;
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  api.defaults.adapter = async (config) => {
    await answered;
    const response = { data: {}, status, statusText: '', headers: {}, config };
    return status < 300 ? response : Promise.reject(Object.assign(new Error('refused'), { response, config }));
  };
  const { result } = renderHook(useCheckPoint, {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queries}>
        <InGerman>
          <ToastProvider>
            <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
          </ToastProvider>
        </InGerman>
      </QueryClientProvider>
    ),
  });
  act(() => result.current.updateOnboardingStep('PhoneEntry', 'PhoneEntry Checkpoint', onSaved));
  await waitFor(() => expect(result.current.isLoading).toBe(true));
  expect(onSaved).not.toHaveBeenCalled();
  answer();
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return { onSaved, toast: screen.queryByTestId('toast')?.textContent };
}

test.each([
  ['continues when the step is saved', { status: 200, isStillHere: true }, 1, undefined],
  ['ignores a late response after the user has left the screen', { status: 200, isStillHere: false }, 0, undefined],
  ['stays on the screen after an unexpected status', { status: 204, isStillHere: true }, 0, undefined],
  ['stays on the screen and shows an error when saving fails', { status: 500, isStillHere: true }, 0, 'Etwas ist schiefgelaufen.'],
])('updateOnboardingStep %s', async (_, answer, times, message) => {
  const { onSaved, toast } = await save(answer);
  expect(onSaved).toHaveBeenCalledTimes(times);
  expect(toast).toBe(message);
});
