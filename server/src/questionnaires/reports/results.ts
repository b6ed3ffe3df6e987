import { type Language } from '../../http/language';
import { idsIn } from '../answers';
import { pickText, type Score, type ScoreName, type Sign } from '../model';
import { bandOf, scoresOf } from '../scores';
import { type Answered, type Completed } from '../submissions';
import { sampleNote } from './texts';

/** The scores with their explanations. The result pages, the CSV table and the PDF all use this function, so that their numbers agree. */
export function resultsOf({ questionnaire, submission: { answers } }: Answered, language: Language) {
  const values = scoresOf(questionnaire, answers);
  return (Object.entries(questionnaire.scores) as [ScoreName, Score][]).flatMap(([name, score]) => {
    const value = values[name];
    if (value === undefined) {
      return [];
    }
    // The app shows all scores from 0 to 100, and rounds them like this.
    const shown = Math.round((value / score.highest) * 100);
    const band = bandOf(name, score, value);
    const text = pickText(score.texts[band], language);
    const dangerSign = band === 2 && score.dangerSign ? pickText(score.dangerSign, language) : undefined;
    return [{ name, title: pickText(score.name, language), isHighGood: score.isHighGood ?? false, value, shown, text, dangerSign }];
  });
}

export function signsOf(report: Answered, language: Language) {
  const { questionnaire, submission } = report;
  const isChosen = ({ question: slug, choice }: Sign) =>
    submission.answers.some(({ question, value }) => question === slug && idsIn(value).includes(choice));
  const found = questionnaire.signs.filter(isChosen);
  const named = (wanted: Sign['kind']) =>
    found
      .filter(({ kind }) => kind === wanted)
      .map(({ name, description }) => ({ name: pickText(name, language), description: pickText(description, language) }));
  const ofScores = resultsOf(report, language).flatMap(({ dangerSign, text }) =>
    dangerSign ? { name: dangerSign, description: text } : [],
  );
  return { signsMain: named('Main'), signsDanger: [...named('Danger'), ...ofScores], signsOther: named('Other') };
}

/** One report in the format that the app expects. */
export function reportRecord(completed: Completed, language: Language) {
  const results = resultsOf(completed, language);
  // The app shows this track's scores under the names of medical tests. We calculate them differently: each text says they are samples.
  const note = completed.questionnaire.track === 'IBD' ? ` ${sampleNote(language)}` : '';
  return {
    slug: completed.submission.slug,
    completed: completed.submission.completed,
    ...Object.fromEntries(
      results.flatMap(({ name, value, text }) => [[`score${name}`, value] as const, [`text${name}`, text + note] as const]),
    ),
    ...signsOf(completed, language),
  };
}
