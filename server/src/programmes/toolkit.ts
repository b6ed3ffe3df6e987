import { type Account } from '../accounts/accountTypes';
import { type Article, articleCard } from '../articles';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { completedQuestionnaires } from '../questionnaires';
import { articleNamed, type Disease, programmeOf } from './programmes';

const foodList = articleNamed('the-food-traffic-light');

/** Articles to look up again, and audio exercises to repeat. */
const library: Readonly<Record<Disease, readonly Article[]>> = {
  IBS: [
    'how-digestion-works',
    'water-and-fibre',
    'whom-to-call-and-when',
    'talking-to-your-doctor',
    'breathe-with-the-sun',
    'a-journey-through-the-body',
  ].map(articleNamed),
  IBD: [
    'understanding-ibd',
    'when-a-flare-up-comes',
    'whom-to-call-and-when',
    'talking-to-your-doctor',
    'breathing-into-the-belly',
    'a-journey-through-the-body',
  ].map(articleNamed),
  HB: [
    'understanding-heartburn',
    'gentle-on-the-stomach',
    'whom-to-call-and-when',
    'talking-to-your-doctor',
    'breathe-with-the-sun',
    'a-journey-through-the-body',
  ].map(articleNamed),
};

/**
 * The toolkit that all users of a programme share; the app stores it with the modules. Only people with an irritable bowel get the food
 * list, because it rates foods by FODMAPs: it would call coffee and tomatoes good for reflux, and advise people with colitis against bread.
 */
export const toolsOf = (disease: Disease) => [
  ...(disease === 'IBS' ? [{ type: 'food_list', article: foodList }] : []),
  ...library[disease].map((article) => ({ type: 'article', article })),
];

/** Adds the report once a questionnaire is completed. It opens with the newest questionnaire, whose alarm signs still apply. */
export function toolkitFor(context: ServerContext, account: Account, reader: Reader) {
  const tools = toolsOf(programmeOf(account).disease).map(({ type, article }) => ({
    type,
    article: articleCard(context, account, article, reader),
  }));
  const newest = completedQuestionnaires(context, account).at(-1)?.submission;
  return newest ? [...tools, { type: 'report', questionnaire: newest.slug }] : tools;
}
