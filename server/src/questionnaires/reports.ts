import { type Language } from '../http/language';
import { idsIn } from './answers';
import { inWords, type Score, type ScoreName } from './model';
import { bandOf, scoresOf } from './scores';
import { type Completed } from './submissions';

/** What the answers say. The result pages, the table and the document all read this, so that their numbers agree. */
function resultsOf({ questionnaire, submission: { answers } }: Completed, language: Language) {
  const values = scoresOf(questionnaire, answers);
  return (Object.entries(questionnaire.scores) as [ScoreName, Score][]).flatMap(([name, score]) => {
    const value = values[name];
    const text = value === undefined ? undefined : score.texts[bandOf(name, score, value)];
    return value === undefined || !text
      ? []
      : [
          {
            name,
            title: inWords(score.name, language),
            highest: score.highest,
            isHighGood: score.isHighGood ?? false,
            value,
            text: inWords(text, language),
          },
        ];
  });
}

function signsOf({ questionnaire, submission: { answers } }: Completed, language: Language) {
  const isChosen = (slug: string, choice: number) =>
    answers.some(({ question, value }) => question === slug && idsIn(value).includes(choice));
  const found = questionnaire.signs.filter(({ question, choice }) => isChosen(question, choice));
  const named = (wanted: string) =>
    found
      .filter(({ kind }) => kind === wanted)
      .map(({ name, description }) => ({ name: inWords(name, language), description: inWords(description, language) }));
  return { signsMain: named('Main'), signsDanger: named('Danger'), signsOther: named('Other') };
}

/** One report as the app reads it. */
export function reportRecord(completed: Completed, language: Language) {
  const results = resultsOf(completed, language);
  return {
    slug: completed.submission.slug,
    completed: completed.submission.completed,
    ...Object.fromEntries(results.flatMap(({ name, value, text }) => [[`score${name}`, value] as const, [`text${name}`, text] as const])),
    ...signsOf(completed, language),
  };
}

/** For spreadsheets: a formula in a typed text must not run there. */
const cell = (value: string | number) => {
  const text = typeof value === 'string' && /^[=+\-@\t\r]/.test(value) ? `'${value}` : String(value);
  return /[",;\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
};

const HEAD: Record<Language, string[]> = {
  de: ['Fragebogen', 'Abgeschlossen', 'Wert', 'Ergebnis', 'Höchstwert', 'Besser ist'],
  en: ['Questionnaire', 'Completed', 'Score', 'Result', 'Highest', 'Better is'],
};
const BETTER: Record<Language, [low: string, high: string]> = { de: ['niedrig', 'hoch'], en: ['low', 'high'] };

/** A row for each score of each report. */
export function reportTable(reports: readonly Completed[], language: Language): string {
  const rows = reports.flatMap((report) =>
    resultsOf(report, language).map(({ title, value, highest, isHighGood }) => [
      inWords(report.questionnaire.name, language),
      report.submission.completed.slice(0, 10),
      title,
      value,
      highest,
      BETTER[language][Number(isHighGood) as 0 | 1],
    ]),
  );
  return [HEAD[language], ...rows].map((row) => `${row.map(cell).join(',')}\r\n`).join('');
}
