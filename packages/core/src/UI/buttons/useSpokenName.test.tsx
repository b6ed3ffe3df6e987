/*
 * Checks which name a control ends up with, its label or its visible text, by rendering it and
 * searching by role and name. The rendered page is needed because `useSpokenName` reads the texts
 * from the DOM in a layout effect.
 */
import { render, screen } from '@testing-library/react';

import { CheckRow } from '../controls';
import { Icon } from '../icons';
import { Text } from '../text';
import { TemplateButton } from './TemplateButton';
import { Touchable } from './Touchable';

const Row = () => (
  <>
    <Text>Datenexport</Text>
    <Text>Als PDF</Text>
  </>
);

// Labels are compared by whole words and without punctuation. "Datenexport als PDFs" becomes
// "datenexport als pdfs", which lacks the word "pdf", so the visible text wins. "Datenexport: als
// PDF, 2 Seiten" contains both "datenexport" and "als pdf", so the label stays, including its
// extra words.
test.each([
  ['the text when the label is a test id', 'article-card-42', <Row key="row" />, /Datenexport.*Als PDF/],
  ['the text when the label says "PDFs" instead of "PDF"', 'Datenexport als PDFs', <Row key="row" />, /Datenexport.*Als PDF/],
  ['the text when the label contains only a part of it', 'Datenexport', <Row key="row" />, /Datenexport.*Als PDF/],
  ['the label when it contains all of the text', 'Datenexport: als PDF, 2 Seiten', <Row key="row" />, 'Datenexport: als PDF, 2 Seiten'],
  ['the label when there is only an icon', 'Schließen', <Icon name="close" color="black" key="cross" />, 'Schließen'],
])('the accessible name of a control is %s', (_, label, content, name) => {
  render(<Touchable accessibilityLabel={label}>{content}</Touchable>);
  expect(screen.getByRole('button', { name })).toBeTruthy();
});

// The two controls get there differently: `TemplateButton` prefers its title to the label, while
// `CheckRow` points the box to the text beside it by id.
test('buttons and check boxes use their visible text as accessible name', () => {
  render(
    <>
      <TemplateButton title="Weiter" accessibilityLabel="consent screen continue button" onPress={jest.fn()} />
      <CheckRow text="Ich stimme zu." accessibilityLabel="consent checkbox" value={false} onValueChange={jest.fn()} />
      <CheckRow isRound text="Morbus Crohn" value={false} onValueChange={jest.fn()} />
    </>,
  );
  expect(screen.getByRole('button', { name: 'Weiter' })).toBeTruthy();
  expect(screen.getByRole('checkbox', { name: 'Ich stimme zu.' })).toBeTruthy();
  expect(screen.getByRole('radio', { name: 'Morbus Crohn' })).toBeTruthy();
});
