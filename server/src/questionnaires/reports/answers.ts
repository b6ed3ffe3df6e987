import { dayIn, timeZoneOf } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { csvOf } from '../../http/csv';
import { type Language } from '../../http/language';
import { pickText } from '../model';
import { questionIn, questionnaireNamed } from '../questionnaires';
import { submissionsFor } from '../submissions';
import { reportTexts } from './texts';

/** An answer is a text, a choice or a list of choices. */
const wordsOf = (value: unknown): string =>
  typeof value === 'string' ? value : ([value ?? []].flat() as { label?: string }[]).map(({ label }) => label).join(', ');

/** A CSV table of the questions that the user has answered or skipped, with the answers. */
export function answerTable(context: ServerContext, account: Account, language: Language): string {
  const said = reportTexts[language];
  const rows = submissionsFor(context, account, language).flatMap(({ slug, answers }) => {
    const questionnaire = questionnaireNamed(slug);
    return answers.flatMap(({ question: name, value, answered }) => {
      const question = questionnaire && questionIn(questionnaire, name);
      return question && question.type !== 'info'
        ? [
            [
              pickText(questionnaire.name, language),
              dayIn(timeZoneOf(account), Date.parse(answered)),
              pickText(question.text, language),
              wordsOf(value),
            ],
          ]
        : [];
    });
  });
  return csvOf([[said.questionnaire, said.answered, said.question, said.answer], ...rows], language);
}
