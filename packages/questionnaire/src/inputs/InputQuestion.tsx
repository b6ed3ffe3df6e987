import { useFormatMessage } from '@kelvo/core/Language';
import { InputTypes, PaperTextInput } from '@kelvo/core/UI/forms';
import { plainText } from '@kelvo/core/UI/markup';
import { useState } from 'react';

import { type InputProps } from './types';

interface InputQuestionProps extends InputProps {
  accessibilityLabel?: string;
  /** The keyboard's return key. */
  checkDisabledAndSave?: () => void;
}

/** For whole numbers. What the user types otherwise is left out, and he is told why. */
export function InputQuestion({
  question,
  answer,
  setAnswerValue,
  disabled,
  accessibilityLabel,
  checkDisabledAndSave,
}: InputQuestionProps) {
  const formatMessage = useFormatMessage();
  const [error, setError] = useState('');
  const change = (text: string) => {
    const isAccepted = text === '' || String(Number.parseInt(text, 10)) === text.trim();
    const accepted = isAccepted ? text : /\d+/.exec(text)?.[0];
    setError(isAccepted ? '' : formatMessage({ id: '_common.enterValidNumber' }));
    if (accepted !== undefined) {
      setAnswerValue(accepted);
    }
  };
  const checkBounds = () => {
    const value = Number.parseInt(answer ?? '', 10);
    if (Number.isNaN(value)) {
      return;
    }
    const { minimum, maximum } = question;
    if (minimum != null && value < minimum) {
      setError(formatMessage({ id: 'questionnaires.v3.question.error.belowmin' }, { minimum }));
    } else if (maximum != null && value > maximum) {
      setError(formatMessage({ id: 'questionnaires.v3.question.error.abovemax' }, { maximum }));
    } else {
      setError('');
    }
  };
  return (
    <PaperTextInput
      testID="input-question"
      accessibilityLabel={accessibilityLabel ?? (question.placeholder || plainText(question.question))}
      inputType={InputTypes.other}
      keyboardType="numeric"
      placeholder={question.placeholder ?? undefined}
      value={answer ?? ''}
      error={error}
      valid={error === ''}
      editable={!disabled}
      // eslint-disable-next-line jsx-a11y/no-autofocus -- the user came to type
      autoFocus={!disabled}
      blurOnSubmit
      onChangeText={change}
      onBlur={checkBounds}
      returnKeyClick={checkDisabledAndSave}
    />
  );
}
