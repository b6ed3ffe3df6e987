import { useQuery } from '@kelvo/database';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { getFavoriteFoodItemsIds, type WithAccountInfo } from '../../../Account';
import { useIntl } from '../../../Language';
import { getTagFiltersByArticleId } from '../../articlesSelectors';
import { type WithArticles } from '../../articlesSlice';
import { type FoodTaste, sortedFoods } from '../model/foodSelection';

/** All foods of an article's list, sorted by name. */
export function useListedFoods(articleId: number) {
  const { locale } = useIntl();
  const foods = useQuery('FoodItemSchema');
  const ratings = useQuery('ArticleFoodListItem', ['articleId == $0', articleId]);
  return useMemo(() => sortedFoods(foods, ratings, locale), [foods, ratings, locale]);
}

export function useFoodTaste(articleId: number): FoodTaste {
  const favoriteFoodItemIds = useSelector((state: WithAccountInfo) => getFavoriteFoodItemsIds(state));
  const tagFilters = useSelector((state: WithArticles) => getTagFiltersByArticleId(state, articleId));
  return useMemo(() => ({ favoriteFoodItemIds, tagFilters }), [favoriteFoodItemIds, tagFilters]);
}
