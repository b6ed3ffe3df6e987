import { getTheme } from '@kelvo/theme';
import { useId, type Ref } from 'react';
import { View, type StyleProp, type TextInput as PlatformTextInput, type TextInputProps, type TextStyle } from 'react-native';

import { type IconName } from '../icons';
import { FieldAccessory, type FieldAccessoryProps } from './FieldAccessory';
import { getErrorProps, FieldErrors, linesOf, type FieldError } from './FieldErrors';
import { InputTypes, type InputType } from './inputTypes';
import { OutlinedField } from './OutlinedField';
import { useFocus } from './useFocus';

export interface PaperTextInputProps
  extends
    FieldAccessoryProps,
    Pick<
      TextInputProps,
      | 'accessibilityLabel'
      | 'autoCapitalize'
      | 'autoComplete'
      | 'autoCorrect'
      | 'autoFocus'
      | 'blurOnSubmit'
      | 'editable'
      | 'keyboardType'
      | 'maxLength'
      | 'multiline'
      | 'numberOfLines'
      | 'onChangeText'
      | 'placeholder'
      | 'returnKeyType'
      | 'testID'
      | 'textContentType'
      | 'value'
    > {
  onBlur?: () => void;
  /** Called when the user presses the keyboard's submit key. */
  returnKeyClick?: () => void;
  /** Called on focus, so that the parent can scroll the field into view. */
  scrollOnFocus?: () => void;
  forwardedRef?: Ref<PlatformTextInput>;
  touched?: boolean;
  valid?: boolean;
  error?: FieldError | null;
  inputType?: InputType;
  style?: StyleProp<TextStyle>;
}

function iconOf({ inputType, touched, valid, passwordInvisible }: PaperTextInputProps): IconName | undefined {
  if (inputType === InputTypes.password) {
    return passwordInvisible ? 'eyeOpen' : 'eyeClosed';
  }
  return inputType && touched && !valid ? 'error' : undefined;
}

/** The text field of the newer forms. It doesn't validate its text: the parent passes `valid` and `error`. */
export function PaperTextInput(props: PaperTextInputProps) {
  const {
    textButton,
    onTextButtonPressed,
    textButtonTestID,
    textButtonAccessibilityLabel,
    passwordInvisible,
    togglePasswordVisibility,
    onBlur,
    returnKeyClick,
    scrollOnFocus,
    forwardedRef,
    touched,
    valid,
    error,
    inputType: _,
    placeholder,
    returnKeyType = 'done',
    style,
    ...field
  } = props;
  const focus = useFocus(field.autoFocus);
  const { isFocused } = focus;
  const errorId = useId();
  const { colors } = getTheme();

  const hasError = linesOf(error).length > 0;
  const inputColor = () => {
    if (!field.value && !touched) {
      return colors.mediumGrey;
    }
    if (isFocused) {
      return valid === true ? colors.sea : colors.darkOrange;
    }
    return hasError ? colors.darkOrange : colors.eggPlant;
  };
  const color = inputColor();

  return (
    <View>
      <OutlinedField
        {...field}
        {...getErrorProps(error, errorId)}
        ref={forwardedRef}
        label={placeholder}
        outlineColor={hasError ? color : colors.mediumGrey}
        labelColor={(isFocused || hasError) && color !== colors.mediumGrey ? color : colors.darkGrey} // `mediumGrey` is too pale to read
        isFocused={isFocused}
        activeColor={color}
        secureTextEntry={passwordInvisible}
        returnKeyType={returnKeyType}
        onSubmitEditing={() => {
          returnKeyClick?.();
        }}
        onFocus={() => {
          scrollOnFocus?.();
          focus.onFocus();
        }}
        onBlur={() => {
          focus.onBlur();
          onBlur?.();
        }}
        style={[style, { textAlign: 'auto', color, marginBottom: 16 }]}
        trailing={
          <FieldAccessory
            {...props}
            icon={iconOf(props)}
            color={touched && !valid && props.inputType !== InputTypes.password ? colors.darkOrange : colors.darkGrey}
            size={22}
          />
        }
      />
      {/* Pulled up into the space below the field. */}
      <FieldErrors id={errorId} error={error} style={{ marginTop: -10, marginLeft: 10, marginBottom: 16 }} />
    </View>
  );
}
