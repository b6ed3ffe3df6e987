import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { tags } from '../food';
import { type Answer } from './answers';
import { type Question, type Questionnaire } from './model';
import { questionnaireNamed, questionnairesFor, questionsOf } from './questionnaires';
import { begin } from './submissions';

/** How severe the symptoms are at the beginning and after 4, 8 and 12 weeks, from 0 to 1. */
const BURDEN = [0.7, 0.6, 0.4, 0.3];
type Chosen = Readonly<Record<string, readonly number[]>>;
const CHOSEN: Chosen = { motivation: [1, 2, 4], pattern: [1, 3] };

function valueFor(slug: string, question: Question, questionnaire: Questionnaire, burden: number, chosen: readonly number[]): unknown {
  const score = Object.values(questionnaire.scores).find(({ points }) => slug in points);
  const points = score?.points[slug];
  switch (question.type) {
    case 'info':
      return 'confirmed';
    case 'integer':
    case 'scale': {
      if (!score) {
        return '3';
      }
      const highest = question.type === 'integer' ? question.maximum : 10;
      return String(Math.round(highest * (score.isHighGood ? 1 - burden : burden)));
    }
    case 'single_choice': {
      // The choices are ordered from the best to the worst.
      const choice = question.choices[points ? Math.round(burden * (question.choices.length - 1)) : 0];
      return { id: choice?.id };
    }
    case 'multiple_choice': {
      const fitting = question.choices.filter(({ id }) => chosen.includes(id));
      return fitting.length > 0 ? fitting.map(({ id }) => ({ id })) : [{ id: question.none }];
    }
    default:
      return null;
  }
}

/**
 * Stores the questionnaire as completed at the given time. The answers get better from one questionnaire to the next.
 * @param ticked the ids of the chosen options, for questions that need other answers than the usual ones
 */
export function answerForDemo(context: ServerContext, account: Account, slug: string, completed: string, ticked: Chosen = {}): void {
  const questionnaire = questionnaireNamed(slug);
  if (!questionnaire) {
    throw new Error(`There is no questionnaire "${slug}".`);
  }
  const burden = BURDEN[questionnairesFor(questionnaire.track).indexOf(questionnaire)] ?? 0.5;
  const avoided = account.metadata.allergies.flatMap((word) => tags[word]?.id ?? []);
  const answers = questionsOf(questionnaire).map(([question, details]): Answer => {
    // Only these two questions use the ids of food tags. In other questions the same ids mean something else.
    const ids = question === 'allergies' || question === 'intolerances' ? avoided : [];
    const chosen = ticked[question] ?? CHOSEN[question] ?? ids;
    return { question, value: valueFor(question, details, questionnaire, burden, chosen), answered: completed };
  });
  Object.assign(begin(context, account, slug), { answers, completed });
}
