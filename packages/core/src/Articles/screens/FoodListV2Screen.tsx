/*
 * Queries the foods once for the group, favourites and search term, then splits the result into
 * one page per tab. The emptiness check, the count and the tab view all read these pages, so they
 * agree with each other. While no foods are stored, the download state decides between a loading
 * overlay and a warning with a retry.
 */
import { getFoodGroupById } from '@kelvo/database';
import { useRoute } from '@react-navigation/native';
import { useMemo, useState } from 'react';

import { useFormatMessage } from '../../Language';
import { LoadingOverlay } from '../../UI/overlays';
import { TabView } from '../../UI/pager';
import { FoundCount } from '../../UI/search';
import { OfflineWarning } from '../components';
import { EditPermission } from './EditPermission';
import { EmptyFoodList } from '../foodLists/components/EmptyFoodList';
import { FoodList } from '../foodLists/components/FoodList';
import { FoodListPage } from '../foodLists/components/FoodListPage';
import { getQueriedFoodItems, type ListedFood } from '../foodLists/model/foodSelection';
import { useFoodListDownload } from '../foodLists/hooks/useFoodListDownload';
import { useFoodTaste, useListedFoods } from '../foodLists/hooks/useListedFoods';

/**
 * The position is the tab's index in the titles, the selection and the pages. `all` must stay
 * first, because the screen takes `pages[0]` for the complete result.
 */
const tabs = [
  { label: 'all', title: 'articles.foodList.allTitle' },
  { label: 'good', title: 'articles.foodList.goodTitle' },
  { label: 'risky', title: 'articles.foodList.riskyTitle' },
  { label: 'bad', title: 'articles.foodList.badTitle' },
] as const;

/**
 * Foods labelled good, bad, good give pages of 3, 2, 0 and 1 foods. A food whose label matches no
 * tab appears only in the first.
 */
const inTabs = (found: readonly ListedFood[]) =>
  tabs.map((tab) => (tab.label === 'all' ? found : found.filter(({ label }) => label === tab.label)));

interface Params {
  articleId?: number;
  /** Omitted to show all groups. */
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
  const [searchTerm, setSearchTerm] = useState('');
  // Kept here and not in the tab view, so the chosen tab survives when an empty result replaces
  // that view for a while.
  const [tab, setTab] = useState(0);
  const pages = useMemo(
    () => inTabs(getQueriedFoodItems(all, { foodGroupId, onlyFavorites, searchTerm }, taste)),
    [all, foodGroupId, onlyFavorites, searchTerm, taste],
  );

  const titles = useMemo(() => tabs.map(({ title: id }) => formatMessage({ id })), [formatMessage]);
  // Null when all groups are shown; the title then names the alphabetical order.
  const group = foodGroupId ? getFoodGroupById(foodGroupId) : null;
  const title = onlyFavorites
    ? formatMessage({ id: 'articles.program.foodList.favorites' })
    : group
      ? (group.name ?? '')
      : formatMessage({ id: 'articles.program.foodList.alphabeticalOrder' });

  const renderView = () => {
    // Stored foods are shown even if a download is running or has failed. With the fallback id -1
    // there is nothing to download, so neither view is used.
    if (all.length === 0 && articleId > 0) {
      return download.isFetching ? <LoadingOverlay loading /> : <OfflineWarning onRetry={download.fetch} />;
    }
    // The other pages are subsets of the first, so this means that nothing was found at all. If
    // only one tab is empty, the tabs stay, so the user can still switch.
    if (pages[0]?.length === 0) {
      return <EmptyFoodList isOfFavorites={onlyFavorites} />;
    }
    return (
      <TabView
        titles={titles}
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
      onSearch={setSearchTerm}
    >
      <EditPermission articleId={articleId} />
      <FoundCount query={searchTerm} count={all.length > 0 ? pages[0]?.length : undefined} />
      {renderView()}
    </FoodListPage>
  );
}
