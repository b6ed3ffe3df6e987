import { useQuery } from '@kelvo/database';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useDiet } from '../../Diet';
import { fetchArticleRecipeListInit } from '../articlesActions';
import { type WithArticles } from '../articlesSlice';

/**
 * The recipe list that a chapter links to. `recipes` and `image` are missing until the list has been downloaded for the current version of
 * the user's diet.
 */
export function useRecipeList(id?: number | null) {
  const dispatch = useDispatch();
  const diet = useDiet();
  const isFocused = useIsFocused();
  const [stored] = useQuery('ArticleRecipeList', ['id == $0', id ?? null]);
  const isCurrent = useSelector(({ articles }: WithArticles) => articles.recipeListsDiet === diet.version);
  const isFetching = useSelector(({ articles }: WithArticles) => articles.isFetching);
  const hasFailed = useSelector(({ articles }: WithArticles) => articles.hasRecipeListsError);
  const isDue = Boolean(id) && isFocused && !isCurrent && !isFetching && !hasFailed;
  useEffect(() => {
    if (isDue) {
      dispatch(fetchArticleRecipeListInit());
    }
  }, [isDue, dispatch]);
  const retry = () => {
    dispatch(fetchArticleRecipeListInit());
  };
  const { name = '', image = '', recipes = [] } = stored?.toJSON() ?? {};
  return { name, ...(isCurrent && { image, recipes }), retry: !isCurrent && hasFailed ? retry : undefined };
}
