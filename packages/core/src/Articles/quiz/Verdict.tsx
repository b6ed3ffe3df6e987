import { useFormatMessage } from '../../Language';
import { ScreenReaderText } from '../../UI/text';
import { type QuizQuestion } from '../articleRecord';
import { type AnswerColor, AnswerState } from './quizStates';

/**
 * Tells screen reader users whether the answer was correct, which others see from the colours. It is rendered before the answer, because
 * screen readers only announce changes of an existing element.
 */
export function Verdict({ question, answer }: { question: QuizQuestion; answer: AnswerColor }) {
  const formatMessage = useFormatMessage();
  const right = question.choices.flatMap(({ choice, correct }) => (correct ? [choice] : []));
  const verdicts = {
    [AnswerState.DEFAULT]: '',
    [AnswerState.CORRECT]: formatMessage({ id: 'articles.quiz.right' }),
    [AnswerState.FALSE]: formatMessage({ id: 'articles.quiz.wrong' }, { right: right.join(', ') }),
  };
  return <ScreenReaderText aria-live="assertive">{verdicts[answer]}</ScreenReaderText>;
}
