import { useFormatMessage } from '../../Language';
import { Heard } from '../../UI/text';
import { type QuizQuestion } from '../articleRecord';
import { type AnswerColor, AnswerState } from './quizStates';

/** What the colours say, for those who hear the quiz. It is there before the answer: a screen reader tells only what changes. */
export function Verdict({ question, answer }: { question: QuizQuestion; answer: AnswerColor }) {
  const formatMessage = useFormatMessage();
  const right = question.choices.flatMap(({ choice, correct }) => (correct ? [choice] : []));
  const verdicts = {
    [AnswerState.DEFAULT]: '',
    [AnswerState.CORRECT]: formatMessage({ id: 'articles.quiz.right' }),
    [AnswerState.FALSE]: formatMessage({ id: 'articles.quiz.wrong' }, { right: right.join(', ') }),
  };
  return <Heard aria-live="assertive">{verdicts[answer]}</Heard>;
}
