import { type Language } from '../http/language';

/** The kinds of notification with their texts, in the order of the settings page. */
export const kinds = {
  streak_reminder: {
    category: 'reminders',
    de: {
      name: 'Serie',
      description: 'Erinnert dich am Abend, wenn deine Serie sonst endet',
      title: 'Deine Serie',
      body: (days: number) => `Du hast ${days === 1 ? 'einen Tag' : `${days} Tage`} in Folge eingetragen. Wie war es heute?`,
    },
    en: {
      name: 'Streak',
      description: 'Reminds you in the evening before your streak ends',
      title: 'Your streak',
      body: (days: number) => `You have kept your journal for ${days === 1 ? 'a day' : `${days} days in a row`}. How was today?`,
    },
  },
  questionnaire_reminder: {
    category: 'reminders',
    de: {
      name: 'Fragebögen',
      description: 'Sagt dir, wenn ein Fragebogen offen ist',
      title: 'Ein Fragebogen wartet auf dich',
      body: () => 'Er fragt, wie es dir geht, und dauert nur ein paar Minuten.',
    },
    en: {
      name: 'Questionnaires',
      description: 'Tells you when a questionnaire is open',
      title: 'A questionnaire is waiting for you',
      body: () => 'It asks how you are, and takes only a few minutes.',
    },
  },
  new_content: {
    category: 'content',
    de: {
      name: 'Neue Inhalte',
      description: 'Sagt dir, wenn eine neue Woche beginnt',
      title: 'Eine neue Woche beginnt',
      body: (week: number) => `Woche ${week} deines Programms ist da.`,
    },
    en: {
      name: 'New content',
      description: 'Tells you when a new week begins',
      title: 'A new week begins',
      body: (week: number) => `Week ${week} of your program is here.`,
    },
  },
  end_of_program: {
    category: 'program',
    de: {
      name: 'Abschluss des Programms',
      description: 'Sagt dir, wenn die zwölf Wochen vorbei sind',
      title: 'Zwölf Wochen geschafft',
      body: () => 'Dein Programm ist zu Ende. Der letzte Fragebogen zeigt dir, was sich verändert hat.',
    },
    en: {
      name: 'End of the program',
      description: 'Tells you when the twelve weeks are over',
      title: 'Twelve weeks done',
      body: () => 'Your program is complete. The last questionnaire shows you what has changed.',
    },
  },
} as const satisfies Record<string, { category: string } & Record<Language, Texts>>;

/** The text of the last notification for people who get no questionnaire at the end of the programme. */
export const endWithoutQuestionnaire: Record<Language, string> = {
  de: 'Dein Programm ist zu Ende. Du kannst alle Wochen weiter nachlesen.',
  en: 'Your program is complete. You can still go back to every week.',
};

interface Texts {
  name: string;
  description: string;
  title: string;
  body: (count: number) => string;
}

export type Kind = keyof typeof kinds;
