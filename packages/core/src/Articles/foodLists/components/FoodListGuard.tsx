import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useDiet, type WithDiet } from '../../../Diet';
import { fetchFoodListFilters } from '../../articlesActions';
import { getKnownFoodListFilters } from '../../articlesSelectors';
import { type WithArticles } from '../../articlesSlice';
import { OfflineWarning } from '../../../UI/overlays';
import { SkeletonPlaceholder } from '../../components/SkeletonPlaceholder';

/**
 * Around every list of the foods, and around its filters: nothing shows until it is known what this user avoids. A list without that
 * would offer him what he is allergic to, and a choice that is built on nothing would take it out of the filters for all his devices.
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
  // Also when something changes while the list is in front.
  useFocusEffect(useCallback(() => ask(), [ask, diet.version])); // oxlint-disable-line react/exhaustive-deps
  if (isKnown || articleId <= 0) {
    return children;
  }
  return hasFailed ? <OfflineWarning onRetry={ask} /> : <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />;
}
