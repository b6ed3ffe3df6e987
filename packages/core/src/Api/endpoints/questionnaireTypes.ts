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

/** The user's program, which decides how results are shown. */
export enum Track {
  IBS = 'IBS',
  IBD = 'IBD',
  HB = 'HB',
}

export interface QuestionChoice {
  /** Null for a text that the user typed under "other". */
  id: number | null;
  /** May contain our text markup, see `pralix/src/markup`. */
  label: string;
}

/** What happens after a question when the rule applies. */
export interface ExpressionOutcome {
  type: `${OutcomeType}`;
  /** For "GO_TO": the slug of the question to continue with. */
  question?: string;
  /** For "SHOW_DISCLAIMER": the text to show. */
  text?: string;
}

/** A rule that decides what follows a question, or an operand of such a rule. */
export interface QuestionExpression {
  type: `${ExpressionType}`;
  operator?: string;
  parts?: readonly QuestionExpression[];
  /** For type "answer": the slug of the question whose answer is compared. */
  question?: string;
  /** What the answer is compared with. */
  value?: string | number | boolean | null;
  /** For type "user": the rule applies to users in this group. */
  group?: string;
  outcome?: ExpressionOutcome | null;
}

export interface QuestionDefinition {
  slug: string;
  type: `${QuestionType}`;
  /** The id of its block. */
  block: number;
  /** The slug of the next question, unless a rule names another one; null after the last question. */
  next: string | null;
  expressions?: readonly QuestionExpression[] | null;
  required: boolean;
  /** The program's schedule depends on the answer. */
  is_important: boolean;
  /** May contain our text markup, and so may `explanation`. */
  question: string;
  explanation?: string | null;
  image?: string | null;
  /** For a scale: the labels of its two ends, as "left||right". */
  placeholder?: string | null;
  minimum?: number | null;
  maximum?: number | null;
  choices: readonly QuestionChoice[];
  /** Other names of the choices, by choice id. If the user types such a name under "other", its choice is ticked. */
  choice_names?: Readonly<Record<string, readonly string[]>>;
  /** The id of the choice that has a text field; null if there is none. */
  other_option: number | null;
  /** The id of the choice that excludes all others; null if there is none. */
  none_of_above_option: number | null;
}

export interface QuestionnaireDefinition {
  slug: string;
  /** `name`, `explanation` and `intro` may contain our text markup. */
  name: string;
  explanation: string;
  intro: string;
  /** The slug of the first question. */
  head: string;
  questions: Readonly<Record<string, QuestionDefinition>>;
}

/** A group of questions, which the user sees as a section. */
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

/** Numbers are sent as strings, dates as "yyyy-MM-dd". Null when the user skipped an optional question. */
export type AnswerValue = string | QuestionChoice | readonly QuestionChoice[] | null;

export interface SubmissionAnswer {
  question: string;
  value: AnswerValue;
  /** When the user pressed Next. */
  answered: string;
}

/** The user's answers to one questionnaire. Further fields from the server are sent back unchanged. */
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
  /** Answers that suggest the disease (`signsMain`), a danger (`signsDanger`) or another disease (`signsOther`). */
  signsMain?: readonly ReportSign[];
  signsDanger?: readonly ReportSign[];
  signsOther?: readonly ReportSign[];
}

export interface QuestionnaireReportResponse {
  /** The oldest first. */
  reports: readonly QuestionnaireReport[];
  track: `${Track}`;
}
