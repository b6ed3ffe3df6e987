import { act, renderHook, waitFor } from '@testing-library/react';

import { api, type Doctor } from '../../../../Api';
import { InSignIn } from '../../signIn/testing/server';
import { useDocCheck } from './useDocCheck';

const doctorIn = (street: string): Doctor => ({ id: 7, name: 'Dr. Sommer', address: { street, postal_code: '04109', city: 'Leipzig' } });

type Answer = (results: readonly Doctor[]) => void;

function open() {
  const searches: { q: string; answer: Answer; isOver: () => boolean }[] = [];
  const sent: unknown[] = [];
  api.defaults.adapter = (config) => {
    const answer = (data: unknown) => ({ data, status: 200, statusText: '', headers: {}, config });
    if (config.method === 'patch') {
      sent.push((JSON.parse(String(config.data)) as { doctor: unknown }).doctor);
      return Promise.resolve(answer({}));
    }
    return new Promise((resolve) => {
      const { q } = config.params as { q: string };
      const isOver = () => (config.signal as AbortSignal).aborted;
      searches.push({ q, answer: (results) => resolve(answer({ results })), isOver });
    });
  };
  const onSuccess = jest.fn();
  const { result } = renderHook(() => useDocCheck({ onSuccess }), { wrapper: InSignIn });
  return { searches, sent, onSuccess, check: () => result.current };
}

test('debounces the search and ignores late responses', async () => {
  const { searches, check } = open();
  act(() => {
    check().onSearchChange('Som');
    check().onSearchChange(' Sommer ');
  });
  await waitFor(() => expect(searches.map(({ q }) => q)).toEqual(['Sommer']));
  act(() => check().onSearchChange('Winter'));
  await waitFor(() => expect(searches).toHaveLength(2));
  expect(searches.map(({ isOver }) => isOver())).toEqual([true, false]);
  act(() => searches[1]?.answer([doctorIn('Markt 1')]));
  await waitFor(() => expect(check().searchDoctorsResult).toHaveLength(1));
  act(() => searches[0]?.answer([]));
  act(() => check().onSearchChange(' '));
  expect([check().searchDoctorsResult, check().searchDoctorsLoading]).toEqual([[], false]);
});

test.each([
  ['with a house number', doctorIn('Am Alten Tor 12'), { ref_id: 7, name: 'Dr. Sommer' }, { street: 'Am Alten Tor 12', number: 12 }],
  ['without a house number', doctorIn('Domplatz'), { ref_id: 7, name: 'Dr. Sommer' }, { street: 'Domplatz', number: 0 }],
])('sends the selected doctor, and only the typed data after the user has edited it: address %s', async (_, doctor, who, where) => {
  const { sent, onSuccess, check } = open();
  act(() => check().onDoctorSelect(doctor));
  act(() => check().onSubmitBtnPress());
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  expect(sent).toEqual([{ ...who, address: { ...where, postcode: 4109, city: 'Leipzig' } }]);

  act(() => check().editSelectedDoctor());
  act(() => check().setForm({ street: 'Markt 1, 04109 Leipzig', number: '', postcode: '', city: '' }));
  act(() => check().onSubmitBtnPress());
  await waitFor(() => expect(sent).toHaveLength(2));
  expect(sent[1]).toEqual({ name: 'Dr. Sommer', address: { street: 'Markt 1, 04109 Leipzig', number: 0, postcode: 0, city: '' } });
});
