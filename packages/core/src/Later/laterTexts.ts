/** One line for each page that is still to come: German, English. */
export const laterTexts: Record<string, readonly [string, string] | undefined> = {
  Dashboard: ['Hier steht bald dein Tagesüberblick.', 'Your day at a glance will be here.'],
  Profile: ['Hier verwaltest du bald dein Profil.', 'You will manage your profile here.'],
  More: ['Hier stehen bald Hilfe und Informationen.', 'Help and information will be here.'],
  Questionnaire: ['Hier beantwortest du bald deinen Fragebogen.', 'You will answer your questionnaire here.'],
};
