/*
 * Shows a text with an optional explanation and reports a fixed answer as soon as it is mounted.
 */
import { InfoBlock } from '@kelvo/core/UI/forms';
import { useEffect, useEffectEvent } from 'react';

import { QuestionText } from '../components/QuestionText';
import { type InputProps } from './types';

/** Information without a question. Seeing it counts as the answer. */
export function QuestionnaireInformation({ question, setAnswerValue }: Pick<InputProps, 'question' | 'setAnswerValue'>) {
  // An effect event, so the effect can call the current setAnswerValue without listing it as a
  // dependency and running again.
  const confirm = useEffectEvent(() => {
    setAnswerValue('confirmed');
  });
  useEffect(() => {
    confirm();
  }, []);
  return (
    <>
      <QuestionText text={question.question} />
      {Boolean(question.explanation) && <InfoBlock title={question.explanation ?? ''} />}
    </>
  );
}
