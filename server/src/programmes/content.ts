import { type Language, type Texts } from '../http/language';
import { type Reader } from '../http/reader';
import { mediaAddress } from '../media';
import { articleNamed, moduleId, modulesOf, type Programme, programmes } from './programmes';
import { goals } from './tables/goals';
import { modules, phases } from './tables/phases';
import { alarmSymptoms, forEverySymptom } from './tables/symptoms';
import { toolsOf } from './toolkit';

const TITLES: Readonly<Record<Language, Record<keyof typeof alarmSymptoms, string>>> = {
  de: { IBS: 'Reizdarm', IBD: 'Crohn und Colitis', HB: 'Reflux und Reizmagen' },
  en: { IBS: 'Irritable bowel', IBD: 'Crohn’s disease and colitis', HB: 'Reflux and sensitive stomach' },
};
export const programmeTitle = ({ disease }: Programme, language: Language): string => TITLES[language][disease];

const INTRO: Texts = {
  de: 'Zwölf Wochen, in denen du deinen Bauch besser verstehst.',
  en: 'Twelve weeks in which you get to know your gut better.',
};

/** The programmes with their alarm symptoms. The app stores this list, and the two below, for offline use. */
export const programmeRecords = ({ language, origin }: Reader) =>
  programmes.map(({ id, disease }) => ({
    id,
    disease,
    title: TITLES[language][disease],
    intro: INTRO[language],
    image: mediaAddress(origin, 'articles/how-digestion-works.jpg'),
    online: true,
    symptoms: alarmSymptoms[disease].map((symptom) => ({
      id: symptom.id,
      name: symptom[language],
      suggestedArticle: articleNamed(symptom.articles[0] ?? '').id,
    })),
  }));

/** The modules of all programmes. A module is a topic whose phases are spread over several weeks. */
export const moduleRecords = ({ language }: Reader) =>
  programmes.flatMap((programme) => {
    const parts = programme.weeks.flat();
    return modulesOf(parts).map((name) => ({
      id: moduleId(programme, name),
      title: modules[name][language],
      online: true,
      terminator: name === 'entry',
      slug: `${programme.disease}-${name}`,
      phases: parts
        .filter(({ module }) => module === name)
        .map((phase) => ({ id: phase.id, title: phases[phase.name][language], articles: phase.articles.map(({ id }) => id) })),
      toolkit: name === 'start' ? toolsOf(programme.disease).map(({ type, article }) => ({ type, article: article.id })) : [],
    }));
  });

/** The habits that the programmes suggest as goals. */
export const goalRecords = ({ language }: Reader) =>
  goals.flatMap(({ category, habits }, group) =>
    habits.map(({ module, ...habit }, place) => ({
      id: (group + 1) * 100 + place,
      text: habit[language],
      category: category[language],
      modules: module ? programmes.map((programme) => moduleId(programme, module)) : [],
    })),
  );

/** The articles recommended for the reported symptoms, without duplicates; empty when no symptom was reported. */
export function recommendedFor(reported: readonly { id: number }[]) {
  const known = Object.values(alarmSymptoms).flat();
  const names = reported.flatMap(({ id }) => known.find((symptom) => symptom.id === id)?.articles ?? []);
  return reported.length > 0 ? [...new Set([...forEverySymptom, ...names])].map(articleNamed) : [];
}
