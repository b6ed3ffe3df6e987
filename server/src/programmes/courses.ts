import { type Account } from '../accounts/accountTypes';
import { articleCard } from '../articles';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { articleNamed } from './programmes';
import { stageOf } from './stages';
import { courseGroups } from './tables/courses';
import { toolkitFor } from './toolkit';

/** The groups of courses for the user's stage; none outside of a flare-up and the time after it. */
export function courseGroupsFor(context: ServerContext, account: Account, reader: Reader) {
  const { language } = reader;
  const stage = stageOf(account);
  const firstId = stage === 'flare_up' ? 100 : 200;
  const toolkit = toolkitFor(context, account, reader).filter(({ type }) => type !== 'article');
  return (stage ? courseGroups[stage] : []).map(({ title, courses }, group) => ({
    id: firstId + group * 10,
    title: title[language],
    toolkit,
    courses: courses.map((course, place) => ({
      id: firstId + group * 10 + place + 1,
      title: course.title[language],
      subtitle: `${course.articles.length} ${language === 'de' ? 'Artikel' : 'articles'}`,
      articles: course.articles.map((name) => articleCard(context, account, articleNamed(name), reader)),
    })),
  }));
}
