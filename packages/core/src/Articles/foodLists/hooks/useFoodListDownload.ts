import { localDatabase } from '@kelvo/database';
import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';

import { areFoodsStillToCome, fetchFoodItemsInit, type WithFoodItems } from '../../../FoodDatabase';
import { fetchArticleFoodItemsInit } from '../../articlesActions';
import { type WithArticles } from '../../articlesSlice';
import { useLoadOnFocus } from './useLoadOnFocus';

type State = WithArticles & WithFoodItems;

const isStored = (articleId: number) => !localDatabase.objects('ArticleFoodListItem').filtered('articleId == $0', articleId).isEmpty();

/** Downloads the food list each time its screen is focused or the device goes online, until the list is complete. */
export function useFoodListDownload(articleId: number) {
  const store = useStore<State>();
  const isFetchingList = useSelector(({ articles }: WithArticles) => articles.fetchingFoodListId === articleId);
  const isFetchingFoods = useSelector((state: WithFoodItems) => areFoodsStillToCome(state) && state.foodItems.foodItemsError === null);
  const fetch = useCallback(() => {
    const { articles, foodItems } = store.getState();
    const isWhole = articles.articleFoodListIds.includes(articleId) && isStored(articleId);
    if (articleId > 0 && !isWhole && articles.fetchingFoodListId !== articleId) {
      store.dispatch(fetchArticleFoodItemsInit(articleId));
    }
    if (foodItems.foodItemsError !== null) {
      store.dispatch(fetchFoodItemsInit());
    }
  }, [store, articleId]);
  useLoadOnFocus(fetch);
  return { fetch, isFetching: isFetchingList || isFetchingFoods };
}
