import { apiConfig, djangoProgrammesUri } from '@kelvo/app-config/constants';

import { api } from '../clients/api';
import { type ArticleSummary } from './articles';

const { programmes, programmesV3 } = apiConfig.apiPrefix;
const { queryPrefix } = apiConfig;

export const ProgrammesQuery = {
  userModals: `${queryPrefix.programmes}_userModals`,
  questionnaireStatus: `${queryPrefix.programmes}_questionnaireStatus`,
  questionnaires: `${queryPrefix.programmes}_questionnaires`,
};

export interface ProgramWeekState {
  /** When the user began the week; null or omitted if they haven't yet. */
  started?: string | null;
  modulePhases: readonly number[];
  modules?: readonly number[];
}

/** The user's progress in the program. */
export interface ProgramState {
  /** The weeks before the current one. */
  past: readonly ProgramWeekState[];
  current: ProgramWeekState;
  /** The ids of articles that need not be finished to complete a phase. */
  hiddenArticles: readonly number[];
}

export interface PhaseArticle extends ArticleSummary {
  /** The article's card is highlighted until the article is finished. */
  isImportant?: boolean;
  video_thumbnail?: string | null;
}

/** A group of articles. `articles` is present only in the answer of `getPhaseById`. */
export interface ModulePhase {
  id: number;
  module_title: string;
  title: string;
  subtitle?: string;
  /** 0 to 1 */
  module_progress: number;
  /** Whether this phase is the last step of its week. The app hides it until the program's first phase is completed. */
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

/** An item of the toolkit, in which the user can look things up. */
export interface ToolkitItem {
  type: 'article' | 'report' | 'food_list';
  article?: ArticleSummary;
  /** For type "report": the slug of the questionnaire that the report evaluates. */
  questionnaire?: string;
}

export interface Course {
  id: number;
  title: string;
  subtitle?: string;
  articles?: readonly ArticleSummary[];
}

/** A group of courses. During a flare-up, courses replace the program weeks. */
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

/** Articles about the symptoms that the user reported last. */
export const getSymptomRecommendations = () => api.get<{ article: ArticleSummary }[]>(`${programmesV3}/symptoms/recommendations/`);

export interface RiskSymptom {
  id: number;
  /** The day on which the symptom began; null when the user doesn't know it. */
  started: string | null;
}

export const saveRiskSymptoms = (programId: number | string, symptoms: readonly RiskSymptom[]) =>
  api.post<{ symptoms: RiskSymptom[] }>(`${programmes}/${encodeURIComponent(programId)}/symptom-checker/`, { symptoms });

interface Results<Item> {
  results?: readonly Item[];
}

export const getCourseGroups = () => api.get<Results<CourseGroup>>(`${programmesV3}/course-groups`);
export const getCoursesByGroupId = (groupId: number) => api.get<Results<Course>>(`${programmesV3}/courses/?course_group_id=${groupId}`);
export const getCourseById = (courseId: number) => api.get<Results<Course>>(`${programmesV3}/courses/?course_id=${courseId}`);

/** The server answers 204 on success. */
export const patchProgramStart = (programId: number | string, created: string) =>
  api.patch(`${djangoProgrammesUri}/${encodeURIComponent(programId)}/start/`, { created });

export class ProgrammesApi {
  static async getQuestionnaireStatus(programId: number) {
    return (await api.get<{ t0Completed: boolean; displayT0Date: string | null }>(`${programmes}/${programId}/terminator-status/`)).data;
  }

  /** The keys name milestone modals. A key with a non-empty value means that its modal must be shown. */
  static async userModals() {
    return (await api.get<Record<string, unknown>>(`${programmesV3}/user-modal/`)).data;
  }

  static async submitUserModals(modal_title: string) {
    return (await api.post(`${programmesV3}/user-modal/`, { modal_title })).data;
  }
}
