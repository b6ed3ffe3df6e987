export enum QuestionType {
  CHAR = 'char',
  TEXT = 'text',
  DATE = 'date',
  INTEGER = 'integer',
  SINGLE_CHOICE = 'single_choice',
  MULTIPLE_CHOICE = 'multiple_choice',
  SCALE = 'scale',
  INFO = 'info',
  FILE = 'file',
}

export enum ExpressionType {
  LITERAL = 'literal',
  ANSWER = 'answer',
  COMPARISON = 'comparison',
  BOOLEAN = 'boolean',
  USER = 'user',
  DEFAULT = 'default',
}

export enum OutcomeType {
  GO_TO = 'GO_TO',
  END_QUESTIONNAIRE = 'END_QUESTIONNAIRE',
  SHOW_DISCLAIMER = 'SHOW_DISCLAIMER',
}

/** Chooses how results are shown. */
export enum Track {
  IBS = 'IBS',
  IBD = 'IBD',
  HB = 'HB',
}

export interface QuestionChoice {
  /** None for what the user typed under "other". */
  id: number | null;
  /** May carry our text markup. */
  label: string;
}

/** What follows a question when its rule holds. */
export interface ExpressionOutcome {
  type: `${OutcomeType}`;
  /** Where "GO_TO" leads. */
  question?: string;
  /** What "SHOW_DISCLAIMER" shows. */
  text?: string;
}

/** A rule for the way through the questionnaire; parts are rules, too. */
export interface QuestionExpression {
  type: `${ExpressionType}`;
  operator?: string;
  parts?: readonly QuestionExpression[];
  /** Whose answer is compared. */
  question?: string;
  /** What the answer is compared with. */
  value?: string | number | boolean | null;
  /** Whom the rule is for. */
  group?: string;
  outcome?: ExpressionOutcome | null;
}

export interface QuestionDefinition {
  slug: string;
  type: `${QuestionType}`;
  /** The id of its block. */
  block: number;
  /** What is asked afterwards, unless a rule says otherwise; null after the last question. */
  next: string | null;
  expressions?: readonly QuestionExpression[] | null;
  required: boolean;
  /** The program's schedule depends on the answer. */
  is_important: boolean;
  /** May carry our text markup, as the explanation. */
  question: string;
  explanation?: string | null;
  image?: string | null;
  /** Of a scale: what its ends mean, as "left||right". */
  placeholder?: string | null;
  minimum?: number | null;
  maximum?: number | null;
  choices: readonly QuestionChoice[];
  /** By the ids of choices: what people call them. Typed under "other", it ticks them. */
  choice_names?: Readonly<Record<string, readonly string[]>>;
  /** The choice that asks for a text. */
  other_option: number | null;
  /** The choice that excludes all others. */
  none_of_above_option: number | null;
}

export interface QuestionnaireDefinition {
  slug: string;
  /** Texts may carry our markup. */
  name: string;
  explanation: string;
  intro: string;
  /** The first question. */
  head: string;
  questions: Readonly<Record<string, QuestionDefinition>>;
}

/** Questions that belong together; the user sees a section. */
export interface QuestionnaireBlock {
  id: number;
  /** For the analytics; the user reads `section_name`. */
  name: string;
  section_name: string;
  explanation: string;
  order: number;
  /** Minutes. */
  time_estimate: number;
}

/** Numbers travel as texts, days as "yyyy-MM-dd"; null when an optional question was passed. */
export type AnswerValue = string | QuestionChoice | readonly QuestionChoice[] | null;

export interface SubmissionAnswer {
  question: string;
  value: AnswerValue;
  /** When the user pressed Next. */
  answered: string;
}

/** What the user has answered of one questionnaire. What else the server keeps in it goes back unchanged. */
export interface QuestionnaireSubmission {
  id: number;
  slug: string;
  answers: readonly SubmissionAnswer[];
  completed: string | null;
  history: readonly unknown[];
}

export interface ReportSign {
  name: string;
  description: string;
}

/** A completed questionnaire, evaluated. */
export interface QuestionnaireReport {
  slug?: string;
  completed?: string;
  /** 0 to 500 */
  scoreSSS?: number;
  /** 0 to 100; high is good here and in `scoreQOLRAD`, bad elsewhere. */
  scoreQOL?: number;
  scoreSODA?: number;
  scoreQOLRAD?: number;
  scoreGAD7?: number;
  scorePHQ9?: number;
  scoreFACIT?: number;
  scoreSIBDQ?: number;
  textSSS?: string;
  textGAD7?: string;
  textPHQ9?: string;
  textFACIT?: string;
  textSIBDQ?: string;
  textSODA?: string;
  textQOLRAD?: string;
  /** Answers that speak for the disease, for a danger, for another disease. */
  signsMain?: readonly ReportSign[];
  signsDanger?: readonly ReportSign[];
  signsOther?: readonly ReportSign[];
}

export interface QuestionnaireReportResponse {
  /** The oldest first. */
  reports: readonly QuestionnaireReport[];
  track: `${Track}`;
}
