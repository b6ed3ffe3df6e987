import { type QuestionnaireReport, type QuestionnaireReportResponse } from '@kelvo/core/Api';

export interface ResultProps {
  questionnaireResult: QuestionnaireReportResponse;
  /** The questionnaire whose result the user has opened. */
  slug: string;
}

/** Converts `scoreSSS` from the server's 0 to 500 into 0 to 100. A missing score stays missing, because 0 would be a good one. */
const withPercentage = (report: QuestionnaireReport): QuestionnaireReport =>
  typeof report.scoreSSS === 'number' ? { ...report, scoreSSS: Math.round(report.scoreSSS / 5) } : report;

export const normalised = ({ reports, track }: QuestionnaireReportResponse): QuestionnaireReportResponse => ({
  reports: reports.map(withPercentage),
  track,
});

/** The index of the report that the user has opened, or else of the latest one. */
export function indexOfReport(reports: readonly QuestionnaireReport[], slug: string): number {
  const index = reports.findIndex((report) => report.slug === slug);
  return index < 0 ? reports.length - 1 : index;
}

/**
 * The warning signs for a page that summarises all reports: those of the latest report and of the one that the user has opened. A user who
 * opens the result of week 4 to read what to do must find its signs there, even after week 8.
 */
export function signsFor(reports: readonly QuestionnaireReport[], slug: string): QuestionnaireReport['signsDanger'] {
  const signs = [reports.at(-1), reports[indexOfReport(reports, slug)]].flatMap((report) => report?.signsDanger ?? []);
  return signs.filter(({ name }, index) => signs.findIndex((other) => other.name === name) === index);
}
