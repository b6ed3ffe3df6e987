import { getFoodGroupById } from '@kelvo/database';
import { useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';

import { getArticelById } from '../../Api';
import { useProgramState } from '../../Features/HealthProgram';
import { setCanEditFoodItems } from '../../FoodDatabase';
import { useFormatMessage } from '../../Language';
import { LoadingOverlay } from '../../UI/overlays';
import { TabView } from '../../UI/pager';
import { OfflineWarning } from '../components';
import { EmptyStateView } from '../foodLists/EmptyStateView';
import { FoodList } from '../foodLists/FoodList';
import { FoodListPage } from '../foodLists/FoodListPage';
import { getQueriedFoodItems, type ListedFood } from '../foodLists/foodSelection';
import { useFoodListDownload } from '../foodLists/useFoodListDownload';
import { useFoodTaste, useListedFoods } from '../foodLists/useListedFoods';
import { useTypedText } from '../foodLists/useTypedText';

const tabs = ['all', 'good', 'risky', 'bad'] as const;

const inTabs = (found: readonly ListedFood[]) =>
  tabs.map((tab) => (tab === 'all' ? found : found.filter(({ rating }) => rating.label === tab)));

/** From the week after the one in which the list opened, the user may change what it says about a food. */
function useEditPermission(articleId: number): void {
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
}

interface Params {
  articleId?: number;
  /** All groups without it. */
  foodGroupId?: number | null;
}

/** The foods of a group, or of all, in tabs by how well they are tolerated. */
export function FoodListV2Screen() {
  const { articleId = -1, foodGroupId } = (useRoute().params ?? {}) as Params;
  const formatMessage = useFormatMessage();
  const download = useFoodListDownload(articleId);
  const all = useListedFoods(articleId);
  const taste = useFoodTaste(articleId);
  const [onlyFavorites, setOnlyFavorites] = useState(false);
  const [searchText, setSearchText] = useState('');
  const searchTerm = useTypedText(searchText);
  const [tab, setTab] = useState(0);
  useEditPermission(articleId);
  const pages = useMemo(
    () => inTabs(getQueriedFoodItems(all, { foodGroupId, onlyFavorites, searchTerm }, taste)),
    [all, foodGroupId, onlyFavorites, searchTerm, taste],
  );

  const group = foodGroupId ? getFoodGroupById(foodGroupId) : null;
  const title = onlyFavorites
    ? formatMessage({ id: 'articles.program.foodList.favorites' })
    : group
      ? (group.name ?? '')
      : formatMessage({ id: 'articles.program.foodList.alphabeticalOrder' });

  const renderView = () => {
    if (all.length === 0 && articleId > 0) {
      return download.isFetching ? <LoadingOverlay loading /> : <OfflineWarning onRetry={download.fetch} />;
    }
    if (pages[0]?.length === 0) {
      return <EmptyStateView title={formatMessage({ id: 'articles.foodlist.search.noresult' })} />;
    }
    return (
      <TabView
        titles={tabs.map((name) => formatMessage({ id: `articles.foodList.${name}Title` }))}
        selected={tab}
        onSelect={setTab}
        renderPage={(page) => <FoodList articleId={articleId} foods={pages[page] ?? []} title={title} />}
      />
    );
  };

  return (
    <FoodListPage
      articleId={articleId}
      title="articles.program.foodList.food"
      onlyFavorites={onlyFavorites}
      setOnlyFavorites={setOnlyFavorites}
      searchText={searchText}
      setSearchText={setSearchText}
    >
      {renderView()}
    </FoodListPage>
  );
}
