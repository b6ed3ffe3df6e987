import { useFormatMessage } from '@kelvo/core/Language';
import { InputTypes, PaperTextInput } from '@kelvo/core/UI/forms';
import { plainText } from '@kelvo/core/UI/markup';
import { useState } from 'react';

import { isWholeNumber } from '../model/isAnswerValid';
import { type InputProps } from './types';

interface InputQuestionProps extends InputProps {
  accessibilityLabel?: string;
  /** Called when the user presses the keyboard's return key. */
  checkDisabledAndSave?: () => void;
}

/** For whole numbers. Any other text stays as typed and shows an error: if the comma were removed, "0,5" would become 5. */
export function InputQuestion({
  question,
  answer,
  setAnswerValue,
  disabled,
  accessibilityLabel,
  checkDisabledAndSave,
}: InputQuestionProps) {
  const formatMessage = useFormatMessage();
  // The bounds are checked only when the user leaves the field: a 1 that is too small may be the beginning of 12.
  const [leftWith, setLeftWith] = useState<string | null>(null);
  const text = answer ?? '';
  const faults = (): string[] => {
    if (text === '') {
      return [];
    }
    if (!isWholeNumber(text)) {
      return [formatMessage({ id: '_common.enterValidNumber' }), formatMessage({ id: 'questionnaires.v3.question.error.notWhole' })];
    }
    const { minimum, maximum } = question;
    if (text === leftWith && minimum != null && Number(text) < minimum) {
      return [formatMessage({ id: 'questionnaires.v3.question.error.belowmin' }, { minimum })];
    }
    if (text === leftWith && maximum != null && Number(text) > maximum) {
      return [formatMessage({ id: 'questionnaires.v3.question.error.abovemax' }, { maximum })];
    }
    return [];
  };
  const error = faults();
  return (
    <PaperTextInput
      testID="input-question"
      accessibilityLabel={accessibilityLabel ?? (question.placeholder || plainText(question.question))}
      inputType={InputTypes.other}
      keyboardType="numeric"
      placeholder={question.placeholder ?? undefined}
      value={text}
      error={error}
      valid={error.length === 0}
      editable={!disabled}
      // eslint-disable-next-line jsx-a11y/no-autofocus -- the user came to type
      autoFocus={!disabled}
      blurOnSubmit
      onChangeText={setAnswerValue}
      onBlur={() => setLeftWith(text)}
      returnKeyClick={checkDisabledAndSave}
    />
  );
}
