/*
 * Presets a text field for email addresses; the props are spread last, so a caller can override
 * each preset.
 */
import { InputTypes, PaperTextInput, type PaperTextInputProps } from '../../../UI/forms';

export const PaperEmailInput = (props: PaperTextInputProps) => (
  <PaperTextInput
    inputType={InputTypes.email}
    keyboardType="email-address"
    autoComplete="email"
    textContentType="emailAddress"
    autoCapitalize="none"
    autoCorrect={false}
    maxLength={200}
    {...props}
  />
);
