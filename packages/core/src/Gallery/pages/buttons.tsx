import { useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { ArticleButton, Button, TemplateButton, TemplateTextButton, TouchableKelvo } from '../../UI/buttons';
import { CheckBox, CheckRow, Rating, Switch } from '../../UI/controls';
import { CodeCard, IconButton } from '../../UI/forms';
import { Text } from '../../UI/text';
import { Specimen } from '../Specimen';

const press = () => undefined;

function Buttons() {
  return (
    <>
      <Specimen name="TemplateButton">
        <TemplateButton title="Weiter" onPress={press} />
      </Specimen>
      <Specimen name="TemplateButton, disabled">
        <TemplateButton title="Weiter" disabled onPress={press} />
      </Specimen>
      <Specimen name="TemplateButton, loading">
        <TemplateButton title="Weiter" loading onPress={press} />
      </Specimen>
      <Specimen name="TemplateButton, long">
        <TemplateButton title="Verstanden, Gesundheits-ID jetzt einrichten" onPress={press} />
      </Specimen>
      <Specimen name="TemplateTextButton">
        <TemplateTextButton title="Code erneut senden" onPress={press} />
      </Specimen>
      <Specimen name="TemplateTextButton, disabled">
        <TemplateTextButton title="Code erneut senden" disabled underline={false} onPress={press} />
      </Specimen>
      <Specimen name="TemplateTextButton, loading">
        <TemplateTextButton title="Code erneut senden" isLoading onPress={press} />
      </Specimen>
    </>
  );
}

function MoreButtons() {
  const [isOn, setOn] = useState(true);
  return (
    <>
      {['filled', 'underlined', 'outlined'].map((type) => (
        <Specimen key={type} name={`ArticleButton, ${type}`}>
          <ArticleButton text="Zum Artikel" type={type} onPress={press} />
        </Specimen>
      ))}
      <Specimen name="ArticleButton, disabled">
        <ArticleButton text="Zum Artikel" disabled onPress={press} />
      </Specimen>
      <Specimen name="Button">
        <Button onPress={press}>
          <Text>Bearbeiten</Text>
        </Button>
      </Specimen>
      <Specimen name="Button, loading">
        <Button loading accessibilityLabel="Bearbeiten" onPress={press} />
      </Specimen>
      <Specimen name="TouchableKelvo">
        <TouchableKelvo contentStyle={{ height: 56 }} onPress={press}>
          <Text style={{ color: '#fff' }}>Abbrechen</Text>
        </TouchableKelvo>
      </Specimen>
      <Specimen name="IconButton">
        <IconButton type="back" accessibilityLabel="Zurück" onPress={press} />
      </Specimen>
      <Specimen name="CodeCard">
        <CodeCard code="K7P2-9QXM-WHAT" onPress={press} />
      </Specimen>
      <Specimen name="Switch">
        <Switch accessibilityLabel="Erinnerung" value={isOn} onValueChange={setOn} />
        <Switch accessibilityLabel="Ton" value={!isOn} />
      </Specimen>
      <Specimen name="CheckBox">
        <View style={{ flexDirection: 'row', gap: 24 }}>
          <CheckBox accessibilityLabel="Gelesen" value={isOn} onValueChange={setOn} />
          <CheckBox accessibilityLabel="Ungelesen" value={!isOn} onValueChange={() => setOn(!isOn)} />
          <CheckBox accessibilityLabel="Eines von beiden" isRound value={isOn} onValueChange={setOn} />
        </View>
      </Specimen>
      <Specimen name="CheckRow">
        <CheckRow text="Ich habe den Text [b]gelesen[/b]." note="Freiwillig" value={isOn} onValueChange={setOn} />
      </Specimen>
      <Specimen name="Rating">
        <Rating defaultRating={3} />
      </Specimen>
      <Specimen name="Rating, disabled">
        <Rating defaultRating={4} count={4} size={24} isDisabled />
      </Specimen>
    </>
  );
}

export const buttonPages: Record<string, ComponentType> = { buttons: Buttons, moreButtons: MoreButtons };
