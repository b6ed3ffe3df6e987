import { getTheme } from '@kelvo/theme';

/** How the question on the screen was answered. Each value is the background colour of the choices. */
export const AnswerState = { DEFAULT: '#f5d176', CORRECT: getTheme().colors.primary, FALSE: '#de6a56' } as const;
export type AnswerColor = (typeof AnswerState)[keyof typeof AnswerState];

export enum QuizScreen {
  WELCOME,
  QUIZ,
  RESULT,
}

export enum QuizMedal {
  GOLD,
  SILVER,
  BRONZE,
}

export function medalOf(answerResults: readonly boolean[]): QuizMedal {
  if (!answerResults.includes(false)) {
    return QuizMedal.GOLD;
  }
  return answerResults.includes(true) ? QuizMedal.SILVER : QuizMedal.BRONZE;
}
