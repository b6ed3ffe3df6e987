import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getArticelById } from '../../Api';
import { useProgramState } from '../../Features/HealthProgram';
import { setCanEditFoodItems } from '../../FoodDatabase';

/**
 * From the week after the one in which the list opened, the user may change what it says about a food. Shows nothing: by itself,
 * it is not asked anew when the list is searched.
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
