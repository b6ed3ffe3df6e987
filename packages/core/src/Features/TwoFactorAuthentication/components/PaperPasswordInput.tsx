import { useState } from 'react';

import { InputTypes, PaperTextInput, type PaperTextInputProps } from '../../../UI/forms';

/** A field for a password, which can be shown and hidden. */
export function PaperPasswordInput({ passwordInvisible = false, ...rest }: PaperTextInputProps) {
  const [isHidden, setHidden] = useState(passwordInvisible);
  return (
    <PaperTextInput
      inputType={InputTypes.password}
      autoCapitalize="none"
      autoCorrect={false} // also keeps an iPhone from typographic quotes and dashes in a password that is shown
      maxLength={200}
      {...rest}
      passwordInvisible={isHidden}
      togglePasswordVisibility={() => {
        setHidden(!isHidden);
      }}
    />
  );
}
