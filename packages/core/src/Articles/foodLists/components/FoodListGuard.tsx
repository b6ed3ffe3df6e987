import { type ReactNode, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useDiet, type WithDiet } from '../../../Diet';
import { fetchFoodListFilters } from '../../articlesActions';
import { getKnownFoodListFilters } from '../../articlesSelectors';
import { type WithArticles } from '../../articlesSlice';
import { OfflineWarning } from '../../../UI/overlays';
import { SkeletonPlaceholder } from '../../components/SkeletonPlaceholder';
import { useLoadOnFocus } from '../hooks/useLoadOnFocus';

/**
 * Must wrap every food list and its filters. It hides its children until the server has returned the user's filters. Without these, a list
 * would offer foods that the user is allergic to, and saving the filters would remove the user's allergies from them on all devices.
 */
export function FoodListGuard({ articleId, children }: { articleId: number; children: ReactNode }) {
  const dispatch = useDispatch();
  const diet = useDiet();
  const isKnown = useSelector((state: WithArticles & WithDiet) => getKnownFoodListFilters(state, articleId) !== undefined);
  const hasFailed = useSelector(({ articles }: WithArticles) => articles.failedFoodListFilters.includes(articleId));
  const ask = useCallback(() => {
    if (articleId > 0) {
      dispatch(fetchFoodListFilters(articleId));
    }
  }, [dispatch, articleId]);
  // `diet.version` is a dependency, so that the filters are also requested when the diet changes while the list is focused.
  useLoadOnFocus(useCallback(() => ask(), [ask, diet.version])); // oxlint-disable-line react/exhaustive-deps
  if (isKnown || articleId <= 0) {
    return children;
  }
  return hasFailed ? <OfflineWarning onRetry={ask} /> : <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />;
}
