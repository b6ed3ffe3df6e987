/*
 * Renders rows, buttons and check boxes and looks them up by role together with their accessible
 * name and description. `getByRole` throws when nothing matches, so the lookup itself is the real
 * assertion.
 */
import { render, screen } from '@testing-library/react';

import { CheckRow } from '../controls';
import { Text } from '../text';
import { TemplateButton } from './TemplateButton';
import { Touchable } from './Touchable';

/**
 * A ready element, not a component, so both texts can be found by walking its `children` props
 * without rendering it.
 */
const row = (
  <>
    <Text>Datenexport</Text>
    <Text>Als PDF</Text>
  </>
);

// The label of the second case covers only the first text, yet the expected description holds
// both. The pattern of the third case matches nothing but an empty description.
test.each([
  ['a name for our walks', 'article-card-42', /Datenexport.*Als PDF/],
  ['one of its texts', 'Datenexport', /Datenexport.*Als PDF/],
  ['all that it says', 'Datenexport: als PDF', /^$/],
])('a row whose label is %s is described by what the label leaves out', (_, label, description) => {
  render(<Touchable accessibilityLabel={label}>{row}</Touchable>);
  expect(screen.getByRole('button', { name: label, description })).toBeTruthy();
});

test('buttons and consent boxes are read with the text that everybody sees', () => {
  render(
    <>
      <TemplateButton title="Weiter" accessibilityLabel="consent screen continue button" onPress={jest.fn()} />
      <CheckRow text="Ich stimme zu." accessibilityLabel="consent checkbox" value={false} onValueChange={jest.fn()} />
      <CheckRow isRound text="Morbus Crohn" value={false} onValueChange={jest.fn()} />
    </>,
  );
  expect(screen.getByRole('button', { description: 'Weiter' })).toBeTruthy();
  expect(screen.getByRole('checkbox', { name: 'consent checkbox', description: 'Ich stimme zu.' })).toBeTruthy();
  expect(screen.getByRole('radio', { name: 'Morbus Crohn', description: '' })).toBeTruthy();
});
