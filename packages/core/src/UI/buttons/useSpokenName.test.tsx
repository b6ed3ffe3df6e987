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

test.each([
  ['a name for our walks', 'article-card-42', <Row key="row" />, /Datenexport.*Als PDF/],
  ['part of another word', 'Datenexport als PDFs', <Row key="row" />, /Datenexport.*Als PDF/],
  ['one of its texts', 'Datenexport', <Row key="row" />, /Datenexport.*Als PDF/],
  ['more than its texts say', 'Datenexport: als PDF, 2 Seiten', <Row key="row" />, 'Datenexport: als PDF, 2 Seiten'],
  ['all there is to a picture', 'Schließen', <Icon name="close" color="black" key="cross" />, 'Schließen'],
])('a control whose label is %s has the name that everybody sees', (_, label, content, name) => {
  render(<Touchable accessibilityLabel={label}>{content}</Touchable>);
  expect(screen.getByRole('button', { name })).toBeTruthy();
});

test('buttons and consent boxes are read with the text that everybody sees', () => {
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
