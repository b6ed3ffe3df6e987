import { type QuestionnaireReport, type QuestionnaireReportResponse } from '@kelvo/core/Api';

/** What every result page is given. */
export interface ResultProps {
  questionnaireResult: QuestionnaireReportResponse;
  /** Of the questionnaire whose result the user asked for. */
  slug: string;
}

/** The server counts this one up to 500. A missing score stays missing: it is not a good one. */
const withPercentage = (report: QuestionnaireReport): QuestionnaireReport =>
  typeof report.scoreSSS === 'number' ? { ...report, scoreSSS: Math.round(report.scoreSSS / 5) } : report;

export const normalised = ({ reports, track }: QuestionnaireReportResponse): QuestionnaireReportResponse => ({
  reports: reports.map(withPercentage),
  track,
});

/** The report that the user asked for, else his latest. */
export function indexOfReport(reports: readonly QuestionnaireReport[], slug: string): number {
  const index = reports.findIndex((report) => report.slug === slug);
  return index < 0 ? reports.length - 1 : index;
}

/**
 * For a page that looks back over all reports: what the latest found, and the one that he asked for. Who opens the fourth week's result
 * to read what he should do must find it, also after the eighth.
 */
export function signsFor(reports: readonly QuestionnaireReport[], slug: string): QuestionnaireReport['signsDanger'] {
  const signs = [reports.at(-1), reports[indexOfReport(reports, slug)]].flatMap((report) => report?.signsDanger ?? []);
  return signs.filter(({ name }, index) => signs.findIndex((other) => other.name === name) === index);
}
