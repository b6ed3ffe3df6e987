/*
 * Shows the form fields in their typical states: empty, filled, wrong, hidden and multiline. The
 * text inputs are controlled, so small wrappers or the page itself keep the typed text in state
 * and pass it back. Without that, typing would not change the value handed to the field. Validity
 * and error texts are mostly fixed props, so they stay as they are while one types; only the first
 * phone number is checked live.
 */
import { useState, type ComponentProps, type ComponentType } from 'react';

import { CustomTextInput, Dropdown, Header, InputTypes, OTPInput, PaperTextInput, TextInput } from '../../UI/forms';
import { type PhoneInputHandle, PhoneNumberInput } from '../../UI/phone';
import { Specimen } from '../Specimen';

/**
 * Makes the field editable on the page. The value prop is only the initial text, since useState
 * ignores it after the first render. The spread comes first so that the state's value and setter
 * win over whatever the caller passed.
 */
function Paper(props: ComponentProps<typeof PaperTextInput>) {
  const [text, setText] = useState(props.value ?? '');
  return <PaperTextInput {...props} value={text} onChangeText={setText} />;
}

function PaperFields() {
  // Both password specimens spread the same object, so they share this flag: revealing one reveals
  // the other.
  const [isHidden, setHidden] = useState(true);
  const password = {
    placeholder: 'Passwort',
    inputType: InputTypes.password,
    passwordInvisible: isHidden,
    // Negates the flag of the current render. The function is made anew on each render, so the
    // next press sees the updated value.
    togglePasswordVisibility: () => {
      setHidden(!isHidden);
    },
  };
  return (
    <>
      <Specimen name="PaperTextInput">
        <Paper placeholder="E-Mail-Adresse" inputType={InputTypes.email} keyboardType="email-address" />
      </Specimen>
      <Specimen name="PaperTextInput, filled">
        <Paper placeholder="E-Mail-Adresse" value="mia@example.org" valid />
      </Specimen>
      <Specimen name="PaperTextInput, error">
        <Paper placeholder="E-Mail-Adresse" value="mia@" inputType={InputTypes.email} touched error="Ungültige E-Mail-Adresse" />
      </Specimen>
      <Specimen name="PaperTextInput, password with two errors">
        <Paper {...password} value="kurz" touched error={['Mindestens 12 Zeichen', 'Mindestens eine Zahl']} />
      </Specimen>
      <Specimen name="PaperTextInput, text button">
        <Paper {...password} textButton="Vergessen?" />
      </Specimen>
      <Specimen name="PaperTextInput, multiline">
        <Paper placeholder="Deine Nachricht" multiline numberOfLines={4} value={'Guten Tag,\nseit gestern …'} />
      </Specimen>
    </>
  );
}

/**
 * Works as Paper does, for CustomTextInput: the value prop seeds the state and later edits replace
 * it.
 */
function Custom(props: ComponentProps<typeof CustomTextInput>) {
  const [text, setText] = useState(props.value ?? '');
  return <CustomTextInput {...props} value={text} onChangeText={setText} />;
}

function CustomFields() {
  // Does nothing, so the password specimen stays hidden however often its toggle is pressed,
  // unlike the password fields in PaperFields.
  const toggle = () => undefined;
  // Moves the labelled fields 10 down from the specimen's caption; those without a label are not
  // given it.
  const belowCaption = { marginTop: 10 };
  return (
    <>
      <Specimen name="CustomTextInput">
        <Custom placeholder="Gewicht in kg" inputType={InputTypes.other} keyboardType="decimal-pad" />
      </Specimen>
      <Specimen name="CustomTextInput, label">
        <Custom style={belowCaption} label="Gewicht" value="72" inputType={InputTypes.other} valid touched />
      </Specimen>
      <Specimen name="CustomTextInput, wrong">
        <Custom style={belowCaption} label="Gewicht" value="7200" inputType={InputTypes.other} touched />
      </Specimen>
      <Specimen name="CustomTextInput, password">
        <Custom placeholder="Altes Passwort" inputType={InputTypes.password} passwordInvisible togglePasswordVisibility={toggle} />
      </Specimen>
      <Specimen name="TextInput">
        <TextInput placeholder="Spitzname" accessibilityLabel="Spitzname" />
      </Specimen>
    </>
  );
}

/**
 * Both code inputs switch autoFocus off. With two on one page they would otherwise compete for the
 * focus, and the page could scroll or open the keyboard as it appears. The error is passed as a
 * list to show two lines at once.
 */
function Codes() {
  return (
    <>
      <Specimen name="Header">
        <Header
          step="Schritt 2 von 4"
          subtitle="Anmeldung"
          title="Gib den [color=#1FA956]Code[/color] ein"
          description="Wir haben dir eine SMS geschickt."
        />
      </Specimen>
      <Specimen name="OTPInput">
        <OTPInput accessibilityLabel="Code" autoFocus={false} />
      </Specimen>
      <Specimen name="OTPInput, errors">
        <OTPInput accessibilityLabel="Code" autoFocus={false} error={['Der Code ist falsch.', 'Noch 2 Versuche.']} />
      </Specimen>
    </>
  );
}

/**
 * Value and text are the same string, so what onChange stores is also what the user reads. The
 * strings must therefore stay distinct.
 */
const insurances = ['Allgemeine Kasse', 'Betriebskasse Nord', 'Ersatzkasse Mitte', 'Privat', 'Keine'].map((text) => ({
  value: text,
  text,
}));
/**
 * Derives a test ID from an option's value, for example option_Privat. It stands outside the
 * component, as does optionLabel, so both keep the same identity between renders.
 */
const optionTestID = (value: string) => `option_${value}`;
const optionLabel = (value: string) => value;

/**
 * The plain input after the dropdown is part of the demonstration: it gives the open menu
 * something to lie over, so a mistake in stacking order would show.
 */
function Dropdowns() {
  // The empty string equals none of the options, so the dropdown starts without a selection.
  const [insurance, setInsurance] = useState('');
  return (
    <>
      <Specimen name="Dropdown">
        <Dropdown
          value={insurance}
          placeholder="Krankenkasse"
          onChange={setInsurance}
          options={insurances}
          testID="gallery_open"
          accessibilityLabel="Krankenkasse"
          optionTestID={optionTestID}
          optionAccessibilityLabel={optionLabel}
        />
      </Specimen>
      <Specimen name="What follows is covered by the open menu">
        <TextInput placeholder="Versichertennummer" accessibilityLabel="Versichertennummer" />
      </Specimen>
    </>
  );
}

function PhoneNumbers() {
  // The handle is kept in state and not in a ref, because storing it has to cause a render:
  // isValid is computed from it below. Until it arrives, the optional call yields undefined, which
  // is neither valid nor invalid.
  const [handle, setHandle] = useState<PhoneInputHandle | null>(null);
  const [number, setNumber] = useState('');
  // The texts that the three phone fields have in common. Only the first field is also given a
  // change handler and the live check, which trims the number first so that spaces at either end
  // don't count, while the field keeps the text as typed.
  const shared = { placeholder: 'Mobilnummer', countrySearchPlaceholder: 'Land suchen', notValidErrorMessage: 'Ungültige Telefonnummer' };
  return (
    <>
      <Specimen name="PhoneNumberInput">
        <PhoneNumberInput
          {...shared}
          forwardedRef={setHandle}
          value={number}
          onChangeText={setNumber}
          isValid={handle?.isValidNumber(number.trim())}
        />
      </Specimen>
      <Specimen name="PhoneNumberInput, wrong">
        <PhoneNumberInput {...shared} value="0151 23" defaultCode="AT" />
      </Specimen>
      <Specimen name="PhoneNumberInput, valid">
        <PhoneNumberInput {...shared} value="0151 23456789" isValid />
      </Specimen>
    </>
  );
}

export const fieldPages: Record<string, ComponentType> = {
  paperFields: PaperFields,
  customFields: CustomFields,
  codes: Codes,
  dropdown: Dropdowns,
  phoneNumber: PhoneNumbers,
};
