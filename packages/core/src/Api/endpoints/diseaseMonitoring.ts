import { api } from '../clients/api';

const path = '/disease-monitoring';

/** What leads on from a question, or an operand of it. */
export interface DiseaseMonitoringExpression {
  type: 'comparison' | 'boolean' | 'default' | 'answer' | 'literal' | 'user';
  operator?: '==' | '>' | '<' | 'AND' | 'OR';
  parts?: readonly DiseaseMonitoringExpression[];
  /** Of an "answer": whose answer it is. */
  question?: string;
  /** Of a "literal". */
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
  /** One text for all: "- [a] Fever" and so on, one on each line. */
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
