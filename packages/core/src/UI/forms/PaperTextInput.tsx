import { getTheme } from '@kelvo/theme';
import { useState, type Ref } from 'react';
import { View, type StyleProp, type TextInput as PlatformTextInput, type TextInputProps, type TextStyle } from 'react-native';

import { type IconName } from '../icons';
import { FieldAccessory, type FieldAccessoryProps } from './FieldAccessory';
import { FieldErrors, type FieldError } from './FieldErrors';
import { InputTypes, type InputType } from './inputTypes';
import { OutlinedField } from './OutlinedField';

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
  /** The keyboard's submit key. */
  returnKeyClick?: () => void;
  /** So that the screen can scroll the field into view. */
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

/** The text field of the newer forms. It checks nothing itself: the screen says whether the text is valid. */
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
  const [isFocused, setFocused] = useState(field.autoFocus === true);
  const { colors } = getTheme();

  const hasError = typeof error === 'string' ? error !== '' : Boolean(error?.length);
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
        ref={forwardedRef}
        label={placeholder}
        labelColor={isFocused || !hasError ? colors.mediumGrey : color}
        activeColor={color}
        secureTextEntry={passwordInvisible}
        returnKeyType={returnKeyType}
        onSubmitEditing={() => {
          returnKeyClick?.();
        }}
        onFocus={() => {
          scrollOnFocus?.();
          setFocused(true);
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        style={[style, { textAlign: 'auto', color, marginBottom: 16 }]}
        trailing={
          <FieldAccessory
            icon={iconOf(props)}
            color={touched && !valid && props.inputType !== InputTypes.password ? colors.darkOrange : colors.darkGrey}
            size={22}
            textButton={textButton}
            onTextButtonPressed={onTextButtonPressed}
            textButtonTestID={textButtonTestID}
            textButtonAccessibilityLabel={textButtonAccessibilityLabel}
            passwordInvisible={passwordInvisible}
            togglePasswordVisibility={togglePasswordVisibility}
          />
        }
      />
      {/* Pulled up into the space below the field. */}
      <FieldErrors error={error} style={{ marginTop: -10, marginLeft: 10, marginBottom: 16 }} />
    </View>
  );
}
