/*
 * Talks to the server about a program's progress, symptoms, quizzes and suggestions, and stores
 * its media on the phone. The request functions return the client's response untouched. Media goes
 * through `downloadWhole`, whose answer `download` checks, so a failure ends the run before later
 * files are requested.
 */
import { apiConfig, djangoProgrammesUri, programFilesPath } from '@kelvo/app-config/constants';
import { files } from '@kelvo/platform/files';

import { api } from '../clients/api';
import { downloadWhole } from './downloadWhole';
import { type Page, type Paged, pageQuery } from './query';

type Id = number | string;
const { programmes } = apiConfig.apiPrefix;
/** Some ids come out of links. */
const segment = (id: Id) => encodeURIComponent(id);

export const getSuggestedArticle = (programId: Id) => api.get<{ id: number }>(`${programmes}/${segment(programId)}/suggested-article/`);

export interface RiskSymptom {
  id: number;
  /** The day on which it began, where the user knows it. */
  started: string | null;
}

export const saveRiskSymptoms = (programId: Id, symptoms: readonly RiskSymptom[]) =>
  api.post<{ symptoms: RiskSymptom[] }>(`${programmes}/${segment(programId)}/symptom-checker/`, { symptoms });
export const saveQuizResult = (articleId: Id, answers: unknown) => api.post(`${programmes}/quizzes/${segment(articleId)}/`, { answers });

/**
 * The default of 0 replaces only a missing rating; null is passed on as null. A missing `feedback`
 * is dropped when the body is turned into JSON.
 */
export function patchArticleProgress({
  id,
  progress,
  rating = 0,
  feedback,
}: {
  id: Id;
  progress: number;
  rating?: number | null;
  feedback?: string;
}) {
  return api.patch(`${djangoProgrammesUri}/articles/${segment(id)}/?format=json`, { progress, rating, feedback });
}
/** Answers 204 when it worked. */
export const patchProgramStart = (programId: Id, created: string) =>
  api.patch(`${djangoProgrammesUri}/${segment(programId)}/start/`, { created });

/** A small thing to do. */
export interface SuggestedActivity {
  id: number;
  order: number;
  action: string;
  track: string;
  image: string;
  title: string;
  subtitle: string;
  /** The article, recipe or program that it is about. */
  itemId?: number | null;
  url: string;
}
/**
 * With null, 0 or no timestamp, the query is left off entirely. There is no limit or offset here,
 * which is why `pageQuery` isn't used.
 */
export const getSuggestedActivities = (timestamp?: number | null) =>
  api.get<SuggestedActivity[]>(`journey/suggestions/${timestamp ? `?timestamp=${timestamp}` : ''}`);
export const getSuggestedArticles = (page: Page) =>
  api.get<Paged<{ id: number }>>(`journey/suggestions/articles/${pageQuery({ ...page })}`);

export const postFeedback = (feedback: object) => api.post('v1/feedback/feedback/', feedback);

/**
 * Makes no request: it only builds the absolute address of the report, with the base URL in front
 * because the API client isn't involved.
 */
export const exportPDF = (questionnaireId: Id): string =>
  `${apiConfig.djangoBaseUrl}v2/questionnaires/${segment(questionnaireId)}/report/pdf/`;

const lastSegment = (url: string) => url.split('/').at(-1) ?? '';

/**
 * `downloadWhole` also resolves for answers such as 404, so the status must be checked here.
 * Without the check, a missing file would pass as success.
 */
async function download(url: string, toFile: string) {
  const { statusCode } = await downloadWhole({ url, toFile });
  if (statusCode !== 200) {
    throw new Error(`A media file could not be downloaded (${statusCode})`);
  }
}

/** One after the other; what is there already is not fetched again, the program's own video always is. */
export async function downloadVideoAudioFiles(
  articles: readonly { audio?: string | null; video?: string | null }[],
  programId: Id,
  programVideo?: string | null,
) {
  const folder = `${programFilesPath}${programId}`;
  for (const { audio, video } of articles) {
    const url = audio || video;
    // The file keeps the last part of its URL as its name: ".../a/breath.mp3" becomes
    // "breath.mp3". An article without media gives an empty name, which the check of `url` below
    // keeps from being used.
    const file = `${folder}/${lastSegment(url ?? '')}`;
    // Existence is enough to skip a file, because `downloadWhole` moves a file here only after a
    // 200; an interrupted download stays in the temporary folder.
    if (url && !(await files.exists(file))) {
      await download(url, file);
    }
  }
  if (programVideo) {
    await download(programVideo, `${folder}/${lastSegment(programVideo)}`);
  }
}
