import { api } from '../clients/api';

const path = '/disease-monitoring';

/** A rule that decides what follows a question, or an operand of such a rule. */
export interface DiseaseMonitoringExpression {
  type: 'comparison' | 'boolean' | 'default' | 'answer' | 'literal' | 'user';
  operator?: '==' | '>' | '<' | 'AND' | 'OR';
  parts?: readonly DiseaseMonitoringExpression[];
  /** For type "answer": the slug of the question whose answer is used. */
  question?: string;
  /** For type "literal". */
  value?: string | number | boolean;
  outcome?: DiseaseMonitoringOutcome;
}
export type DiseaseMonitoringOutcome = { type: 'GO_TO'; question: string } | { type: 'END_QUESTIONNAIRE' };

export type LabValue = 'crp' | 'calprotectin';

export interface DiseaseMonitoringQuestion {
  slug: string;
  type: 'integer' | 'boolean' | 'scale' | 'multiple_choice' | 'single_choice' | 'date' | 'decimal';
  /** With markup. */
  question: string;
  explanation?: string;
  minimum?: number;
  maximum?: number;
  labelMinimum?: string;
  labelMaximum?: string;
  /** All choices in one string, one per line, such as "- [a] Fever". */
  choices?: string;
  predefined_units?: LabValue;
  expressions?: readonly DiseaseMonitoringExpression[];
}

export interface DiseaseMonitoringQuestionList {
  /** "IBD:CD" or "IBD:UC" */
  disease?: string;
  questions: readonly DiseaseMonitoringQuestion[];
}

export interface DiseaseMonitoringAnswer {
  slug: string;
  data: unknown;
}
export interface DiseaseMonitoringCheck {
  answers: readonly DiseaseMonitoringAnswer[];
  disease: string;
}

export type DiseaseMonitoringResult = 'DM1' | 'DM2' | 'DM3' | 'DM4' | 'DM5' | 'DM6' | 'DM7';

/** The day of the next check, such as "2026-03-10". */
export const getDueDate = () => api.get<{ date?: string }>(`${path}/due/`);
export const getQuestionnaire = () => api.get<DiseaseMonitoringQuestionList>(`${path}/questions/`);
export const submitResults = (check: DiseaseMonitoringCheck) => api.post<{ modal: DiseaseMonitoringResult }>(`${path}/checks/`, check);
