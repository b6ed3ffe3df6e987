import { useState } from 'react';

import { InputTypes, PaperTextInput, type PaperTextInputProps } from '../../../UI/forms';

/** A password field with a button that shows or hides the password. */
export function PaperPasswordInput({ passwordInvisible = false, ...rest }: PaperTextInputProps) {
  const [isHidden, setHidden] = useState(passwordInvisible);
  return (
    <PaperTextInput
      inputType={InputTypes.password}
      autoCapitalize="none"
      autoCorrect={false} // also stops iPhones from inserting typographic quotes and dashes into a visible password
      maxLength={200}
      {...rest}
      passwordInvisible={isHidden}
      togglePasswordVisibility={() => {
        setHidden(!isHidden);
      }}
    />
  );
}
