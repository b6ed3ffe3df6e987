/*
 * Renders the text field for short and long answers. Every change goes straight to the parent, and
 * the text is also handed to the store for unsaved texts.
 */
import { QuestionType } from '@kelvo/core/Api';
import { InputTypes, PaperTextInput, useUnsavedText } from '@kelvo/core/UI/forms';
import { plainText } from '@kelvo/core/UI/markup';

import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { type InputProps } from './types';

const CHARACTERS_PER_LINE = 30;

export function TextQuestion({ question, answer, setAnswerValue, disabled }: InputProps) {
  // Only this type gets several lines. With 65 characters the field asks for 65 / 30, rounded
  // down, plus 1, so 3 lines.
  const isLong = question.type === QuestionType.TEXT;
  const text = answer ?? '';
  // The key names the questionnaire too, so questions with the same slug in two questionnaires do
  // not share a text.
  useUnsavedText(`${useQuestionnaire().slug}/${question.slug}`, text, setAnswerValue);
  return (
    <PaperTextInput
      testID="input-question"
      accessibilityLabel={plainText(question.question)}
      inputType={InputTypes.other}
      placeholder={question.placeholder ?? undefined}
      value={text}
      valid
      multiline={isLong}
      numberOfLines={isLong ? Math.floor(text.length / CHARACTERS_PER_LINE) + 1 : 1}
      editable={!disabled}
      // eslint-disable-next-line jsx-a11y/no-autofocus -- the user came to type
      autoFocus={!disabled}
      blurOnSubmit
      onChangeText={setAnswerValue}
    />
  );
}
