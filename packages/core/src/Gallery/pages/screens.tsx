/*
 * Puts together larger layouts: a sign-in screen, navigation headers, a set of design system
 * components, a scrolling cover and a snackbar. These pages bring their own scrolling or
 * full-height containers where they need them. Apart from the email text and the snackbar's open
 * flag, they keep no state of their own, and most of their buttons share one handler that does
 * nothing.
 */
import { getTheme } from '@kelvo/theme';
import {
  Accordion,
  AnimatedProgressBar,
  ColorText,
  Container,
  CoverScrollView,
  IconButton,
  ThermoScore,
  TouchableBreath,
} from '@kelvo/pralix';
import { useState, type ComponentType } from 'react';
import { ScrollView, View } from 'react-native';

import { TemplateTextButton } from '../../UI/buttons';
import { Header, PaperTextInput } from '../../UI/forms';
import { KeyboardLayout, MainLayout, NavigationHeader } from '../../UI/layouts';
import { LeaveAppSnackbar } from '../../UI/snackbars';
import { Text } from '../../UI/text';
import { Opener } from '../Opener';
import { picture } from '../picture';
import { Specimen } from '../Specimen';

/**
 * Stands in wherever a component wants a handler, so the screens can be pressed without leading
 * anywhere.
 */
const press = () => undefined;

/**
 * The button and the field follow different rules. Any text enables the button, while the field
 * counts as valid once the text contains an @. Typing "a" therefore enables the button but leaves
 * the field not valid, and "a@" satisfies both.
 */
function SignIn() {
  const [email, setEmail] = useState('');
  return (
    <MainLayout isSafeArea showBackBtn bgColor="#fff">
      <KeyboardLayout
        continueBtnTitle="Weiter"
        onContinueBtnPress={press}
        continueBtnTestID="continue"
        continueBtnAccessibilityLabel="Weiter"
        isContinueBtnDisabled={!email}
        renderExtraBottom={() => <TemplateTextButton title="Ich habe schon ein Konto" underline={false} onPress={press} />}
      >
        <Header title="Wie lautet deine E-Mail-Adresse?" description="Damit meldest du dich an." style={{ marginBottom: 24 }} />
        <PaperTextInput placeholder="E-Mail-Adresse" value={email} onChangeText={setEmail} valid={email.includes('@')} />
      </KeyboardLayout>
    </MainLayout>
  );
}

/**
 * Stacks four headers to compare their variants: a back button, text buttons on both sides, a
 * white background with a long title cut to one line, and children in place of a title. All but
 * the first set safe to false, because only the topmost one can touch the edge of the screen.
 */
function Headers() {
  const { colors } = getTheme();
  // Shared by the text buttons and the custom content, which lie on the header's standard
  // background. The header with a white background sets a dark title colour instead, as white text
  // would vanish there.
  const white = { color: colors.white };
  const cancel = { text: 'Abbrechen', textStyle: white, onLeftButtonPress: press };
  return (
    <View style={{ gap: 24 }}>
      <NavigationHeader title="Profil" leftButton={{ isBackButton: true, accessibilitytLabel: 'Zurück', onLeftButtonPress: press }} />
      <NavigationHeader
        safe={false}
        title="Eintrag"
        leftButton={cancel}
        rightButton={{ text: 'Sichern', textStyle: white, onRightButtonPress: press }}
      />
      <NavigationHeader
        safe={false}
        hasWhiteBackground
        numberOfLines={1}
        headerStyle={{ backgroundColor: colors.white }}
        title="Ein langer Titel, der nicht ganz in die Leiste passt"
        titleStyle={{ color: colors.dusk2 }}
        leftButton={{ isBackButton: true, accessibilitytLabel: 'Zurück', onLeftButtonPress: press }}
      />
      <NavigationHeader safe={false} title="">
        <Text style={[white, { textAlign: 'center' }]}>Eigener Inhalt</Text>
      </NavigationHeader>
    </View>
  );
}

/**
 * One long and one short answer, so the accordion has to open to different heights.
 */
const questions = [
  { name: 'Was ist ein Reizdarm?', description: 'Eine häufige Störung der Verdauung, die nicht gefährlich, aber sehr lästig ist.' },
  { name: 'Wie lange dauert das Programm?', description: 'Zwölf Wochen.' },
];

/**
 * Wraps the specimens in a ScrollView of its own, as together they can be taller than the screen.
 * The values are fixed samples, so the bar and the score look the same on each visit.
 */
function Pralix() {
  return (
    <ScrollView contentContainerStyle={{ padding: 15 }}>
      <Specimen name="Accordion">
        <Accordion list={questions} />
      </Specimen>
      <Specimen name="AnimatedProgressBar">
        <AnimatedProgressBar percentage={60} accessibilityLabel="Fortschritt" />
      </Specimen>
      <Specimen name="ThermoScore">
        <ThermoScore middleCount={3} firstPercentage={70} />
      </Specimen>
      <Specimen name="TouchableBreath">
        <TouchableBreath onPress={press}>
          <Text>Ich atme, wenn du mich drückst.</Text>
        </TouchableBreath>
      </Specimen>
      <Specimen name="IconButton">
        <IconButton text="Neuer Eintrag" onPress={press} />
      </Specimen>
    </ScrollView>
  );
}

/**
 * The content has a minimum height of 700, so even this short text gives the view something to
 * scroll on a usual phone, and scrolling is what makes the effect on the image visible. Its white
 * background keeps the text readable where it moves over the picture.
 */
const Cover = () => (
  <Container>
    <CoverScrollView style={{ flex: 1 }} image={{ uri: picture }}>
      <View style={{ padding: 15, gap: 16, minHeight: 700, backgroundColor: '#fff' }}>
        <Text type="header3">Ruhe für den Bauch</Text>
        <ColorText>{'Das Bild [b]verblasst[/b], wenn du den Text darüber schiebst.'}</ColorText>
      </View>
    </CoverScrollView>
  </Container>
);

export const screenPages: Record<string, ComponentType> = {
  signIn: SignIn,
  headers: Headers,
  designSystem: Pralix,
  cover: Cover,
  // The outer view takes the full height, which gives the snackbar the whole page as its parent
  // area and not just the height of the opening button.
  leaveApp: () => (
    <View style={{ flex: 1, padding: 15 }}>
      <Opener>{(isOpen, close) => <LeaveAppSnackbar isOpen={isOpen} url="https://example.org" onClose={close} />}</Opener>
    </View>
  ),
};
