import { type QuestionnaireReportResponse } from '@kelvo/core/Api';
import { type FormatMessage, type MessageId } from '@kelvo/core/Language';

type Track = QuestionnaireReportResponse['track'];

const names: Readonly<Record<Track, MessageId>> = {
  IBS: 'articles.questionnaire.result.typeIBS',
  IBD: 'articles.questionnaire.result.typeIBD',
  HB: 'articles.questionnaire.result.typeHB',
};

/** The name of the disease for use in sentences. A disease that the app doesn't know is called irritable bowel. */
export const getLocalisedTrack = (track: Track, formatMessage: FormatMessage): string => formatMessage({ id: names[track] ?? names.IBS });
