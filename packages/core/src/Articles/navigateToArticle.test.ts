import { navigateToArticle } from './navigateToArticle';

test.each([
  [{ id: 4, type: 'text' }, 3, 'push ArticleV2'],
  [{ id: 4, type: 'slider' }, undefined, 'push ArticleV2'],
  [{ type: 'audio' }, 3, undefined],
  [{ id: 4, type: 'food_list' }, 3, 'navigate FoodListGroups'],
  [{ id: 4, type: 'food_list' }, undefined, undefined],
  [{ id: 4, type: 'questionnaire', questionnaire: 'ibs-start' }, 3, 'navigate Questionnaire'],
  [{ id: 4, type: 'questionnaire' }, 3, undefined],
  [{ id: 4, type: 'podcast' }, 3, 'fallback'],
  [{ id: 4 }, 3, 'fallback'],
])('opens %j in program %j: %s', (article, programId, page) => {
  const opened: string[] = [];
  navigateToArticle({
    article,
    programId,
    navigation: { push: (name) => opened.push(`push ${name}`), navigate: (name) => opened.push(`navigate ${name}`) },
    noResultCallback: () => opened.push('fallback'),
  });
  expect(opened).toEqual(page ? [page] : []);
});
