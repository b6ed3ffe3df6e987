import { type Account } from '../accounts/accountTypes';
import { articleCard } from '../articles';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { entryQuestionnaireCompletedOn } from '../questionnaires';
import { articleNamed } from './programmes';
import { stageOf } from './stages';
import { courseGroups, entryGroup } from './tables/courses';
import { toolkitFor } from './toolkit';

/** The groups of courses for the user's stage: in a flare-up or in the time after it. Empty for everybody else. */
export function courseGroupsFor(context: ServerContext, account: Account, reader: Reader) {
  const { language } = reader;
  const stage = stageOf(account);
  if (!stage) {
    return [];
  }
  const firstId = stage === 'flare_up' ? 100 : 200;
  const toolkit = toolkitFor(context, account, reader).filter(({ type }) => type !== 'article');
  const groups = courseGroups[stage].map((group, place) => ({ ...group, id: firstId + place * 10 }));
  if (!entryQuestionnaireCompletedOn(context, account)) {
    // A flare-up may begin before the entry questionnaire is answered. Without this group, the user would be asked about allergies only
    // weeks later. Its id is fixed, so that the other groups keep theirs, by which the app identifies them, when this group disappears.
    groups.unshift({ ...entryGroup, id: firstId + 90 });
  }
  return groups.map(({ id, title, courses }) => ({
    id,
    title: title[language],
    toolkit,
    courses: courses.map((course, place) => ({
      id: id + place + 1,
      title: course.title[language],
      subtitle: `${course.articles.length} ${language === 'de' ? 'Artikel' : course.articles.length === 1 ? 'article' : 'articles'}`,
      articles: course.articles.map((name) => articleCard(context, account, articleNamed(name), reader)),
    })),
  }));
}
