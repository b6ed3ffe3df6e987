import { NavigationContext } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, screen, waitFor } from '@testing-library/react';
import { type ComponentProps } from 'react';

import { api } from '../../../Api';
import { ToastProvider } from '../../../UI/toasts';
import { InGerman } from '../../../UI/testing/InGerman';
import { useCheckPoint } from './useCheckPoint';

type Navigation = ComponentProps<typeof NavigationContext>['value'];

/** Saves a step; the server answers after the user has stayed or gone on. */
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
  ['goes on once the server knows the step', { status: 200, isStillHere: true }, 1, undefined],
  ['is not moved by a late answer', { status: 200, isStillHere: false }, 0, undefined],
  ['stays when the server says something else', { status: 204, isStillHere: true }, 0, undefined],
  ['stays and is told when the save failed', { status: 500, isStillHere: true }, 0, 'Etwas ist schiefgelaufen.'],
])('the user %s', async (_, answer, times, message) => {
  const { onSaved, toast } = await save(answer);
  expect(onSaved).toHaveBeenCalledTimes(times);
  expect(toast).toBe(message);
});
