import { formatDay } from '../../http/formatDay';
import { type Reader } from '../../http/reader';
import { openReport } from '../../pdf';
import { type Completed } from '../submissions';
import { resultsOf, signsOf } from './results';
import { writeScores } from './scores';
import { reportTexts } from './texts';

export interface Subject {
  /** The user's nickname. */
  name: string;
  email: string;
  timeZone: string;
  created: Date;
}

/** A PDF for the doctor: how the scores have changed, and what the latest report says. Throws when there are no reports. */
export async function reportDocument(reports: readonly Completed[], subject: Subject, reader: Reader): Promise<Uint8Array<ArrayBuffer>> {
  const [first, latest] = [reports[0], reports.at(-1)];
  if (!first || !latest) {
    throw new RangeError('There is nothing to report.');
  }
  const { language } = reader;
  const said = reportTexts[language];
  const day = (moment: Date | string) => formatDay(moment, language, subject.timeZone);

  const pages = openReport({
    reader,
    title: said.title,
    created: subject.created,
    timeZone: subject.timeZone,
    note: said.sample,
  });
  const { facts, heading, paragraph, finish } = pages;
  facts([
    [said.name, subject.name, subject.email],
    [said.from, day(first.submission.completed)],
    [said.until, day(latest.submission.completed)],
  ]);

  const signs = signsOf(latest, language);
  const writeSigns = (kind: keyof typeof signs) => {
    if (signs[kind].length > 0) {
      heading(said[kind]);
      signs[kind].forEach(({ name, description }) => paragraph(description, name));
    }
  };
  writeSigns('signsDanger'); // before the scores, because a good score would make the danger signs look harmless
  writeScores(pages, reports, subject.timeZone, language);

  heading(said.latest);
  for (const { title, text } of resultsOf(latest, language)) {
    paragraph(text, title);
  }
  writeSigns('signsMain');
  writeSigns('signsOther');

  return finish();
}
