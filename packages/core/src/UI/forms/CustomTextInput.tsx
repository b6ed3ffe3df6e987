/*
 * Renders a text field with a floating label, a coloured border and an accessory such as an icon
 * or a text button. The parent owns the text and the verdict on it: `valid` and `touched` come in
 * as props and decide the colours, the icon and what screen readers hear. Only the focus is
 * tracked here, through `useFocus`.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';

import { type IconName } from '../icons';
import { Text } from '../text';
import { FieldAccessory, type FieldAccessoryProps } from './FieldAccessory';
import { InputTypes, type InputType } from './inputTypes';
import { TextInput } from './TextInput';
import { focusFrame, useFocus } from './useFocus';

export interface CustomTextInputProps
  extends
    FieldAccessoryProps,
    Pick<
      TextInputProps,
      | 'accessibilityLabel'
      | 'autoCapitalize'
      | 'autoCorrect'
      | 'autoFocus'
      | 'keyboardType'
      | 'maxLength'
      | 'numberOfLines'
      | 'onChangeText'
      | 'placeholder'
      | 'placeholderTextColor'
      | 'testID'
      | 'value'
    > {
  onBlur?: () => void;
  valid?: boolean;
  /**
   * Until this is set, the border stays neutral and the field isn't marked as invalid, even though
   * `valid` defaults to false.
   */
  touched?: boolean;
  inputType?: InputType;
  /**
   * Also the accessible name, ahead of `accessibilityLabel` and `placeholder`. The visible label
   * is hidden from screen readers, which would otherwise read it twice.
   */
  label?: string;
  /** Called when the user presses the keyboard's return key. */
  returnKeyClick?: () => void;
  /**
   * Applied after the box's own styles but before the border colour, so a `borderColor` given here
   * is overwritten.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The order decides: without an `inputType` there is no icon, and a verdict goes before the eye. A
 * password field therefore shows the eye only while it is neither valid nor touched.
 */
function iconOf({ inputType, touched, valid, passwordInvisible }: CustomTextInputProps): IconName | undefined {
  if (!inputType) {
    return undefined;
  }
  if (valid) {
    return 'correct';
  }
  if (touched) {
    return 'wrong';
  }
  const eye = passwordInvisible ? 'eyeOpen' : 'eyeClosed';
  return inputType === InputTypes.password ? eye : undefined;
}

/** The text field of questionnaires. Its border shows whether the parent considers the text valid. */
export function CustomTextInput(props: CustomTextInputProps) {
  // Takes out what the inner input must not receive; the rest goes to it as `field`. `inputType`
  // is dropped here, since `iconOf` reads it from `props`.
  const {
    textButton,
    onTextButtonPressed,
    textButtonTestID,
    textButtonAccessibilityLabel,
    passwordInvisible,
    togglePasswordVisibility,
    onBlur,
    valid = false,
    touched = false,
    inputType: _,
    label,
    returnKeyClick,
    style,
    ...field
  } = props;
  const { colors, fonts } = getTheme();
  const { isFocused, ...focus } = useFocus(field.autoFocus);
  // Used only once the field is touched; before that, red would accuse an empty field.
  const judged = valid ? colors.sea : colors.carrotRed;
  // React Native's types lack `aria-invalid`.
  const fault: object = { 'aria-invalid': touched && !valid };
  const icon = iconOf(props);
  // The eye icons have no entry and fall back to dark grey.
  const iconColors: Partial<Record<IconName, string>> = { correct: colors.sea, wrong: colors.carrotRed };
  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colors.white },
        style,
        { borderColor: touched ? judged : colors.lightGrey },
        isFocused && focusFrame(touched ? judged : colors.sea),
      ]}
    >
      <TextInput
        {...field}
        {...fault}
        accessibilityLabel={label || field.accessibilityLabel || field.placeholder}
        secureTextEntry={passwordInvisible}
        returnKeyType="done"
        onSubmitEditing={() => {
          returnKeyClick?.();
        }}
        onFocus={focus.onFocus}
        onBlur={() => {
          // The parent's handler replaces none of the focus handling: the frame is updated first,
          // then the parent is told, without the event.
          focus.onBlur();
          onBlur?.();
        }}
        style={[styles.input, { fontFamily: fonts.regular, color: touched ? judged : colors.eggPlant }]}
      />
      <FieldAccessory {...props} icon={icon} color={(icon && iconColors[icon]) ?? colors.darkGrey} size={16} />
      {Boolean(label) && (
        <Text type="small" aria-hidden style={[styles.label, { backgroundColor: colors.white }]}>
          {label}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 60,
    borderWidth: 1,
    borderRadius: 6,
    paddingHorizontal: 16,
    marginBottom: 16,
  },
  input: { flex: 1, minWidth: 0, height: '100%', borderWidth: 0, marginBottom: 0, padding: 0, outlineWidth: 0, outlineStyle: 'solid' },
  label: { position: 'absolute', left: 12, top: -16, padding: 4 },
});
