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

export interface PhaseArticle extends ArticleSummary {
  /** Stands out until it is finished. */
  isImportant?: boolean;
  video_thumbnail?: string | null;
}

/** Articles that belong together. Only a phase that is asked for by itself brings them. */
export interface ModulePhase {
  id: number;
  module_title: string;
  title: string;
  subtitle?: string;
  /** 0 to 1 */
  module_progress: number;
  /** It ends its week. */
  module_terminator?: boolean;
  articles?: readonly PhaseArticle[];
}

/** A week that is still locked has no phases. */
export interface ProgramWeek {
  id: number;
  modules_phases?: readonly ModulePhase[];
  /** 0 to 1 */
  week_progress?: number;
  available_modules?: number;
}

/** What the program gives the user to look things up. */
export interface ToolkitItem {
  type: 'article' | 'report' | 'food_list';
  article?: ArticleSummary;
  /** Of a report: the questionnaire that it is about. */
  questionnaire?: string;
}

export interface Course {
  id: number;
  title: string;
  subtitle?: string;
  articles?: readonly ArticleSummary[];
}

/** In a flare-up, courses take the place of the weeks. */
export interface CourseGroup {
  id: number;
  title: string;
  courses?: readonly Course[];
  toolkit?: readonly ToolkitItem[];
}

const amount = (name: string, value?: number) => (value ? `${name}=${value}&` : '');

export const getAllModules = (limit?: number, offset?: number) =>
  api.get<Results<ProgramWeek>>(`${programmesV3}/module-phases/?${amount('limit', limit)}${amount('offset', offset)}`);
export const getPhaseById = (phaseId: number) => api.get<ModulePhase>(`${programmesV3}/module-phase/${phaseId}/`);
export const getProgramStateById = (programId: number) => api.get<ProgramState>(`${programmesV3}/${programId}/state/`);
export const getModuleToolkitItems = () => api.get<ToolkitItem[]>(`${programmesV3}/modules-toolkit/`);

/** What to read about the symptoms that the user reported last. */
export const getSymptomRecommendations = () => api.get<{ article: ArticleSummary }[]>(`${programmesV3}/symptoms/recommendations/`);

interface Results<Item> {
  results?: readonly Item[];
}

export const getCourseGroups = () => api.get<Results<CourseGroup>>(`${programmesV3}/course-groups`);
export const getCoursesByGroupId = (groupId: number) => api.get<Results<Course>>(`${programmesV3}/courses/?course_group_id=${groupId}`);
export const getCourseById = (courseId: number) => api.get<Results<Course>>(`${programmesV3}/courses/?course_id=${courseId}`);
