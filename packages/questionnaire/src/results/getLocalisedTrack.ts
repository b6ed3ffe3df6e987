import { type QuestionnaireReportResponse } from '@kelvo/core/Api';
import { type FormatMessage, type MessageId } from '@kelvo/core/Language';

type Track = QuestionnaireReportResponse['track'];

const names: Readonly<Record<Track, MessageId>> = {
  IBS: 'articles.questionnaire.result.typeIBS',
  IBD: 'articles.questionnaire.result.typeIBD',
  HB: 'articles.questionnaire.result.typeHB',
};

/** What sentences call the disease. Servers may know more of them than the app, whose results then read as for an irritable bowel. */
export const getLocalisedTrack = (track: Track, formatMessage: FormatMessage): string => formatMessage({ id: names[track] ?? names.IBS });
