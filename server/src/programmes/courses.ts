import { type Account } from '../accounts/accountTypes';
import { articleCard } from '../articles';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { entryAnsweredOn } from '../questionnaires';
import { articleNamed } from './programmes';
import { stageOf } from './stages';
import { courseGroups, entryGroup } from './tables/courses';
import { toolkitFor } from './toolkit';

/** The groups of courses for the user's stage; none outside of a flare-up and the time after it. */
export function courseGroupsFor(context: ServerContext, account: Account, reader: Reader) {
  const { language } = reader;
  const stage = stageOf(account);
  if (!stage) {
    return [];
  }
  const firstId = stage === 'flare_up' ? 100 : 200;
  const toolkit = toolkitFor(context, account, reader).filter(({ type }) => type !== 'article');
  const groups = courseGroups[stage].map((group, place) => ({ ...group, id: firstId + place * 10 }));
  if (!entryAnsweredOn(context, account)) {
    // Whose flare-up came before the questionnaire would wait for weeks to be asked what he must not eat. It has a number of its own:
    // the others keep theirs when it goes, as the app knows them by these.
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
