import { act, render, screen } from '@testing-library/react';

import { localDatabase } from './localDatabase';
import { emptyDatabase } from './testing/emptyDatabase';
import { useQuery } from './useQuery';

beforeEach(emptyDatabase);

const store = (id: number, values: object) =>
  act(async () => {
    localDatabase.write(() => localDatabase.create('Program', { id, ...values }, 'all'));
  });

function Titles({ disease }: { disease: string }) {
  const programs = useQuery('Program', ['online == true AND disease == $0', disease], [['title', true]]);
  return <p>{programs.map(({ title }) => title).join(' ')}</p>;
}

test('re-renders with the matching records whenever they change', async () => {
  await store(1, { disease: 'IBS', title: 'a', online: true });
  const { rerender } = render(<Titles disease="IBS" />);
  const text = () => screen.getByRole('paragraph').textContent;
  expect(text()).toBe('a');
  await store(2, { disease: 'IBS', title: 'b', online: true });
  await store(3, { disease: 'HB', title: 'c', online: true });
  expect(text()).toBe('b a');
  await store(1, { title: 'z' });
  expect(text()).toBe('z b');
  await store(2, { online: false });
  expect(text()).toBe('z');
  await act(async () => {
    localDatabase.write(() => localDatabase.deleteAll('Program'));
  });
  expect(text()).toBe('');
  await store(3, { disease: 'HB', title: 'c', online: true });
  rerender(<Titles disease="HB" />);
  expect(text()).toBe('c');
});
