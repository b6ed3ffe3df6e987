/*
 * Offers the food groups as cards that open the food list, and switches to a flat list of matches
 * while a search or the favourites filter is active. The foods come from the local data, and the
 * download state matters only while there are none. Search text arrives on two paths: each typed
 * text is checked for matches at once, while the submitted term decides what is listed.
 * `renderView` turns all this into one view, and the order of its checks matters.
 */
import { useQuery } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { ArticleButton } from '../../UI/buttons';
import { FoundCount } from '../../UI/search';
import { OfflineWarning, SkeletonPlaceholder } from '../components';
import { EmptyFoodList } from '../foodLists/components/EmptyFoodList';
import { FoodCard } from '../foodLists/components/FoodCard';
import { FoodList } from '../foodLists/components/FoodList';
import { FoodListIntro } from '../foodLists/components/FoodListIntro';
import { type FoodListNavigation, FoodListPage } from '../foodLists/components/FoodListPage';
import { FoodListTitle } from '../foodLists/components/FoodListTitle';
import { getQueriedFoodItems } from '../foodLists/model/foodSelection';
import { useFoodListDownload } from '../foodLists/hooks/useFoodListDownload';
import { useFoodTaste, useListedFoods } from '../foodLists/hooks/useListedFoods';

/**
 * A missing order counts as 0, so orders 2, null and 1 are sorted as null, 1, 2.
 */
const compare = (a: number | null | undefined, b: number | null | undefined) => (a ?? 0) - (b ?? 0);

/** The groups of a food list. During a search, or when only favourites are shown, the matching foods of all groups instead. */
export function FoodListGroupsScreen() {
  const { articleId = -1 } = (useRoute().params ?? {}) as { articleId?: number };
  const navigation = useNavigation<FoodListNavigation>();
  const formatMessage = useFormatMessage();
  const download = useFoodListDownload(articleId);
  const groups = useQuery('FoodGroupSchema');
  const all = useListedFoods(articleId);
  const taste = useFoodTaste(articleId);
  const [onlyFavorites, setOnlyFavorites] = useState(false);
  const [searchTerm, setSearchTerm] = useState('');
  // True while the text being typed, but not yet searched, matches nothing. It hides the results
  // of the previous term without changing `searchTerm`.
  const [isMistyped, setMistyped] = useState(false);
  // Uses the submitted term, so typing alone doesn't recompute the list.
  const found = useMemo(() => getQueriedFoodItems(all, { onlyFavorites, searchTerm }, taste), [all, onlyFavorites, searchTerm, taste]);
  // The list is updated when the user pauses, but a text without any match is reported at once.
  const isNothingFound = isMistyped || found.length === 0;

  // Without an id the opened screen shows the foods of all groups.
  const openGroup = (foodGroupId?: number) => {
    navigation.push(ScreenNames.FoodList, { articleId, foodGroupId });
  };
  // Shared by the group cards and the search results, so that the button to see all foods stays
  // available during a search.
  const heading = (
    <View style={styles.heading}>
      <FoodListTitle title={formatMessage({ id: 'articles.program.foodList.foodGroups' })} />
      <ArticleButton
        type="text"
        testID="foodList_seeAll"
        text={formatMessage({ id: 'articles.program.foodList.seeAll' }).toUpperCase()}
        onPress={() => {
          // The wrapper keeps arguments of the press callback from being taken for a group id.
          openGroup();
        }}
        style={styles.seeAll}
      />
    </View>
  );

  // Foods that are already stored stay visible during a download; the skeleton is only for an
  // empty list.
  const isLoading = all.length === 0 && download.isFetching;
  const renderView = () => {
    if (isLoading) {
      return <SkeletonPlaceholder type="FOOD_LIST" numberOfItems={5} />;
    }
    // Must precede the check for matches, because a list without foods has no matches either and
    // would look like a failed search instead of a failed download. Without a valid article id
    // there is nothing to retry, so that case falls through.
    if (all.length === 0 && articleId > 0) {
      return <OfflineWarning onRetry={download.fetch} />;
    }
    if (isNothingFound) {
      return <EmptyFoodList isOfFavorites={onlyFavorites} />;
    }
    // Favourites take precedence in the title when both filters are active, and that list has no
    // heading with the button.
    if (onlyFavorites || searchTerm) {
      const title = onlyFavorites ? 'articles.program.foodList.favorites' : 'articles.program.foodList.alphabeticalOrder';
      return (
        <FoodList articleId={articleId} foods={found} title={formatMessage({ id: title })} header={onlyFavorites ? undefined : heading} />
      );
    }
    return (
      <ScrollView style={{ backgroundColor: getTheme().colors.ice }} contentContainerStyle={styles.groups}>
        {heading}
        {groups
          .toSorted((a, b) => compare(a.order, b.order))
          .map(({ id, name, image }) => (
            <FoodCard
              key={id}
              testID={`foodGroup_${id}`}
              image={image}
              title={name ?? ''}
              onPress={() => {
                openGroup(id);
              }}
            />
          ))}
      </ScrollView>
    );
  };

  return (
    <FoodListPage
      articleId={articleId}
      title="articles.program.foodList.fodmapList"
      onlyFavorites={onlyFavorites}
      setOnlyFavorites={setOnlyFavorites}
      onType={(text) => {
        // When the user returns to the text of the last search, `onSearch` isn't called again, and `found` is still right.
        setMistyped(text !== searchTerm && getQueriedFoodItems(all, { onlyFavorites, searchTerm: text }, taste).length === 0);
      }}
      onSearch={(text) => {
        // From here on `found` reflects the new term, so the early verdict is withdrawn; left at
        // true, it would hide the new matches. If "ap" was searched and "apx" matches nothing, the
        // empty view appears while typing, and after the search it stays because `found` is empty.
        setSearchTerm(text);
        setMistyped(false);
      }}
    >
      <FoundCount query={searchTerm} count={all.length > 0 ? found.length : undefined} />
      {renderView()}
      {!isLoading && <FoodListIntro articleId={articleId} />}
    </FoodListPage>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  // Compensates for the button's padding, so that its text is aligned with the cards, also when it wraps.
  seeAll: { marginHorizontal: -16 },
  groups: { padding: 16, gap: 12 },
});
