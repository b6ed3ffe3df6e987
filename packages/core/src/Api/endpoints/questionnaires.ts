import { apiConfig } from '@kelvo/app-config/constants';
import { isAxiosError } from 'axios';

import { api } from '../clients/api';
import { type Client } from '../clients/createClient';
import {
  type QuestionnaireBlock,
  type QuestionnaireDefinition,
  type QuestionnaireReportResponse,
  type QuestionnaireSubmission,
} from './questionnaireTypes';

/** A questionnaire of the study. `active` is false until it is released to the user. */
export interface QuestionnaireArticle {
  id: number;
  title: string;
  questionnaire_slug: string;
  /** 0 to 1, sometimes as a string. */
  progress: number | string | null;
  active: boolean;
}

export async function getQuestionnaires(programId?: number): Promise<QuestionnaireArticle[]> {
  if (!programId) {
    throw new Error('ProgramId is not defined');
  }
  return (await api.get<QuestionnaireArticle[]>(`v3/programmes/${programId}/questionnaires-article/`)).data;
}

export const getQuestionnaireSlug = (n: number) => api.get<{ questionnaire: string }>(`/v4/questionnaires/questionnaire-slug/${n}/`);

/** Throws for a slug that would change the URL: slugs may come from links outside the app. */
function inPath(slug: string): string {
  if (!slug || /[/\\?#%]|^\.+$/.test(slug)) {
    throw new Error('This is no name of a questionnaire.');
  }
  return slug;
}

/** The user's answers to all questionnaires. */
export const getQuestionnaireSubmissions = (client: Client) => client.get<QuestionnaireSubmission[]>('/v2/questionnaires/submissions/');

/** The user's answers to this questionnaire. If there are none, creates an empty submission on the server. */
export async function getSubmissionByQuestionnaireSlug(client: Client, slug: string): Promise<QuestionnaireSubmission> {
  const path = `/v2/questionnaires/${inPath(slug)}/`;
  const { data } = await getQuestionnaireSubmissions(client);
  const begun = data.find((submission) => submission.slug === slug);
  if (begun) {
    return begun;
  }
  const { id } = (await client.post<{ id: number }>(path, { answers: [], completed: null })).data;
  return { id, slug, answers: [], completed: null, history: [] };
}

export async function getQuestionnaire(client: Client, slug: string): Promise<QuestionnaireDefinition> {
  const { data } = await client.get<Partial<QuestionnaireDefinition>>(`/v2/questionnaires/${inPath(slug)}/?exclude_legacy=true`);
  if (!data.questions) {
    throw new Error('The questionnaire came without questions.');
  }
  return data as QuestionnaireDefinition;
}

export async function getQuestionnaireBlocks(client: Client, slug: string): Promise<QuestionnaireBlock[]> {
  const query = `questionnaire_slug=${encodeURIComponent(inPath(slug))}`;
  const { data } = await client.get<{ results: QuestionnaireBlock[] }>(`v2/questionnaires/blocks/?${query}`);
  return [...data.results].sort((a, b) => a.order - b.order);
}

/** Replaces all answers that the server has stored for this submission. */
export const patchSubmission = async (client: Client, submission: QuestionnaireSubmission) =>
  client.patch(`/v2/questionnaires/${inPath(submission.slug)}/${submission.id}/`, submission);

/** Whether the server refused to complete a submission because an answer is missing. */
export const lacksAnswer = (failure: unknown): boolean => isAxiosError(failure) && failure.response?.status === 400;

export const getQuestionnaireReport = async (client: Client, slug: string) =>
  client.get<QuestionnaireReportResponse>(`/v2/questionnaires/${inPath(slug)}/report/`);

export const getReportCSV = async (client: Client, slug: string): Promise<string> =>
  (await client.get<string>(`/v2/questionnaires/${inPath(slug)}/report/csv/`, { responseType: 'text' })).data;

/** The URL of the PDF report for the doctor. */
export const exportPDF = (slug: string): string =>
  `${apiConfig.djangoBaseUrl}v2/questionnaires/${encodeURIComponent(inPath(slug))}/report/pdf/`;
