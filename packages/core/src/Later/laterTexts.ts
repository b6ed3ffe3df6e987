/** One line for each page that is still to come: German, English. */
export const laterTexts: Record<string, readonly [string, string] | undefined> = {
  Questionnaire: ['Hier beantwortest du bald deinen Fragebogen.', 'You will answer your questionnaire here.'],
};
