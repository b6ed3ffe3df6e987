/*
 * Builds two gallery pages that show text styles and marked-up text inside named specimens. One
 * page runs a sample sentence through a list of text types, the other feeds bracket markup to
 * components that take it as a string. The record at the end maps each page key to its component.
 */
import { type ComponentType } from 'react';

import { InfoBlock } from '../../UI/forms';
import { ColorText } from '../../UI/markup';
import { Text, type TextType } from '../../UI/text';
import { Specimen } from '../Specimen';

/**
 * The annotation rejects an unknown type but does not demand a full list, so a new text type has
 * to be added here by hand.
 */
const types: TextType[] = ['header1', 'header2', 'header3', 'header4', 'header5', 'normal', 'small'];
const pangram = 'Zwölf Wochen für einen ruhigen Bauch';

function Texts() {
  // The type serves as both React key and label, so the list must not hold duplicates.
  return types.map((type) => (
    <Specimen key={type} name={type}>
      <Text type={type}>{pangram}</Text>
    </Specimen>
  ));
}

function MarkedTexts() {
  // Does nothing when called. Each sample with a [link] pairs that one link with one handler in
  // linkEvents.
  const press = () => undefined;
  return (
    <>
      <Specimen name="ColorText">
        <ColorText linkEvents={[press]}>
          {
            'Ein Satz mit [b]fettem[/b], [i]schrägem[/i] und [u]unterstrichenem[/u] Text, mit [color=#1FA956]Farbe[/color] und einem [link]Verweis[/link].[br][center]In der Mitte[/center][small]Klein darunter[/small]'
          }
        </ColorText>
      </Specimen>
      <Specimen name="InfoBlock">
        <InfoBlock title="Deine Einträge bleiben auf deinem Gerät. [link]Mehr dazu[/link]" linkEvents={[press]} />
      </Specimen>
      <Specimen name="InfoBlock, header">
        <InfoBlock header="Gut zu wissen" title="Du kannst jeden Eintrag später ändern." />
      </Specimen>
      <Specimen name="InfoBlock, error">
        <InfoBlock iconType="error" color="#FF0000" title="Der Code ist abgelaufen." />
      </Specimen>
    </>
  );
}

export const textPages: Record<string, ComponentType> = { texts: Texts, markedTexts: MarkedTexts };
