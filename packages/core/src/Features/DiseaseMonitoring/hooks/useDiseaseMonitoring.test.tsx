import { combineReducers } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { api, type DiseaseMonitoringQuestion as Question } from '../../../Api';
import { diet } from '../../../Diet';
import { startStore } from '../../../Effects/testing';
import { setReminders } from '../../../Notifications';
import { useDiseaseMonitoring } from './useDiseaseMonitoring';

const parts = [
  { type: 'answer', question: 'first' },
  { type: 'literal', value: 1 },
] as const;
const questions: Question[] = [
  {
    slug: 'first',
    type: 'integer',
    question: '',
    expressions: [{ type: 'comparison', operator: '==', parts, outcome: { type: 'GO_TO', question: 'last' } }],
  },
  { slug: 'second', type: 'boolean', question: '' },
  { slug: 'last', type: 'scale', question: '' },
];

// A completed check renews the reminders in the background. If that were still running after the last test, the next test file could fail.
afterAll(setReminders);

test('goes back along the visited questions, sends all answers at the end, and sends them again after a failure', async () => {
  const sent: unknown[] = [];
  api.defaults.adapter = (config: InternalAxiosRequestConfig) => {
    const isQuestions = config.url?.includes('questions');
    if (!isQuestions) {
      sent.push(JSON.parse(String(config.data)));
    }
    return sent.length === 1
      ? Promise.reject(new Error('no network'))
      : Promise.resolve({ data: isQuestions ? { questions } : { modal: 'DM4' }, status: 200, statusText: '', headers: {}, config });
  };
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 }, queries: { gcTime: 0 } } });
  const store = startStore(combineReducers({ diet }), []);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  );
  const [onComplete, onError] = [jest.fn(), jest.fn()];
  const { result } = renderHook(() => useDiseaseMonitoring({ onComplete, onError, onExpire: jest.fn() }), { wrapper });
  const asked = () => result.current.currentQuestion?.slug;
  const answer = (value: unknown) => {
    act(() => {
      result.current.setAnswerForQuestion(asked() ?? '', value);
      result.current.gotoNextQuestion();
    });
  };
  await waitFor(() => expect(asked()).toBe('first'));
  answer('2');
  answer(true);
  expect(asked()).toBe('last');
  act(() => result.current.gotoPreviousQuestion());
  act(() => result.current.gotoPreviousQuestion());
  expect([asked(), result.current.isFirstQuestion, result.current.currentAnswer?.data]).toEqual(['first', true, 2]);
  answer('1');
  expect(asked()).toBe('last');

  const dishesOf = () => store.getState().diet.version;
  const before = dishesOf();
  answer('7');
  await waitFor(() => expect(onError).toHaveBeenCalled());
  expect(dishesOf()).toBeGreaterThan(before); // the server may have saved the flare-up even though its response was lost
  expect(asked()).toBe('last');
  act(() => result.current.gotoNextQuestion());
  await waitFor(() => expect(onComplete).toHaveBeenCalledWith({ modal: 'DM4' }));
  const answers = [
    { slug: 'first', data: 1 },
    { slug: 'second', data: true },
    { slug: 'last', data: 7 },
  ];
  expect(sent).toEqual([
    { answers, disease: '' },
    { answers, disease: '' },
  ]);
});
