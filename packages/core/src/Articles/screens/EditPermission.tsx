import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getArticelById } from '../../Api';
import { useProgramState } from '../../Features/HealthProgram';
import { setCanEditFoodItems } from '../../FoodDatabase';

/**
 * Lets the user change the ratings of a food list from the week after the list was unlocked. It renders nothing, and is a component of its
 * own so that updates of its data don't re-render the list.
 */
export function EditPermission({ articleId }: { articleId: number }) {
  const dispatch = useDispatch();
  const { currentWeek } = useProgramState();
  const { data: article } = useQuery({
    queryKey: [`article_details_${articleId}`],
    queryFn: async () => (await getArticelById(articleId)).data,
    enabled: articleId > 0,
  });
  useEffect(() => {
    if (article) {
      dispatch(setCanEditFoodItems(currentWeek > (article.required?.unlockedWeek ?? Infinity)));
    }
  }, [article, currentWeek, dispatch]);
  return null;
}
