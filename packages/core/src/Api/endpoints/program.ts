import { apiConfig } from '@kelvo/app-config/constants';

import { api } from '../clients/api';
import { type ArticleSummary } from './articles';

const { programmesV3 } = apiConfig.apiPrefix;

export interface ProgramWeekState {
  /** When the user began it. */
  started?: string | null;
  modulePhases: readonly number[];
  modules?: readonly number[];
}

/** How far the user has come. */
export interface ProgramState {
  /** The weeks before the current one. */
  past: readonly ProgramWeekState[];
  current: ProgramWeekState;
  /** They don't count towards the end of a phase. */
  hiddenArticles: readonly number[];
}

/** What the program gives the user to look things up. */
export interface ToolkitItem {
  type: 'article' | 'report' | 'food_list';
  article?: ArticleSummary;
  /** Of a report: the questionnaire that it is about. */
  questionnaire?: string;
}

export const getProgramStateById = (programId: number) => api.get<ProgramState>(`${programmesV3}/${programId}/state/`);
export const getModuleToolkitItems = () => api.get<ToolkitItem[]>(`${programmesV3}/modules-toolkit/`);

/** What to read about the symptoms that the user reported last. */
export const getSymptomRecommendations = () => api.get<{ article: ArticleSummary }[]>(`${programmesV3}/symptoms/recommendations/`);
