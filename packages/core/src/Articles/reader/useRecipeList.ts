import { useQuery } from '@kelvo/database';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useDiet } from '../../Diet';
import { fetchArticleRecipeListInit } from '../articlesActions';
import { type WithArticles } from '../articlesSlice';

/**
 * A list that a chapter leads to. Its recipes, and the picture of the first, are missing while those are older than the last change of
 * what the user must not eat.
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
