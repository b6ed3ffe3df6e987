import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { InGerman } from '../../UI/testing/InGerman';
import { ArticleCard, type ArticleCardProps } from './ArticleCard';

const show = (props: Partial<ArticleCardProps>) =>
  render(
    <InGerman>
      <ArticleCard id={42} title="Gut [color=#ff0000]essen[/color]" type="text" {...props} />
    </InGerman>,
  );

test.each<[Partial<ArticleCardProps>, string]>([
  [{ duration: 90 }, 'Artikel | 1 min.'],
  [{ duration: 0 }, 'Artikel'],
  [{ type: 'slider', duration: 300 }, 'Tipps'],
  [{ type: 'questionnaire', duration: 300, titleSuffix: '| Woche 4' }, 'Fragebogen | Woche 4 | 5 min.'],
])('a card with %j has the label "%s"', (props, label) => {
  show(props);
  expect(screen.getByText(label)).toBeTruthy();
});

test('a card opens its article unless it is inactive, and shows when the article is completed', async () => {
  const open = jest.fn();
  const { unmount } = show({ onPress: open, active: false });
  fireEvent.click(screen.getByTestId('article-card-42'));
  unmount();
  show({ onPress: open, status: 'completed' });
  fireEvent.click(screen.getByRole('button', { name: /Fertig/ }));
  await waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  const opacityOf = (text: string) => getComputedStyle(screen.getByText(text)).opacity;
  expect([opacityOf('Gut'), opacityOf('essen')]).toEqual(['0.5', '']);
});
