/*
 * Edits the tag filters of one food list as a draft on top of the stored ones. The stored filters
 * and the draft are merged on each render, and the merged result drives the check marks, the count
 * of hidden foods and what is saved. Saving dispatches the merged filters and leaves the screen;
 * going back without saving drops the draft with the component.
 */
import { useQuery } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type WithDiet } from '../../Diet';
import { useFormatMessage } from '../../Language';
import { ArticleButton, Button } from '../../UI/buttons';
import { TopBar } from '../../UI/headers';
import { SafeAreaViewWithInsets } from '../../UI/layouts';
import { Loading } from '../../UI/loading';
import { Text } from '../../UI/text';
import { setFoodListFilters } from '../articlesActions';
import { getKnownFoodListFilters } from '../articlesSelectors';
import { type WithArticles } from '../articlesSlice';
import { FoodFilterGroup } from '../foodLists/components/FoodFilterGroup';
import { FoodListGuard } from '../foodLists/components/FoodListGuard';
import { useListedFoods } from '../foodLists/hooks/useListedFoods';

/** Lets the user choose what they must avoid. Foods that contain it are hidden from the list. Nothing changes until the user saves. */
export function FoodListFiltersV2Screen() {
  // Without a parameter the id is -1, so the hooks below can still be called with a number.
  const { articleId = -1 } = (useRoute().params ?? {}) as { articleId?: number };
  const { goBack } = useNavigation();
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const known = useSelector((state: WithArticles & WithDiet) => getKnownFoodListFilters(state, articleId));
  // Holds only the user's changes, so that they also apply to filters that arrive from the server meanwhile.
  const [edits, setEdits] = useState<Readonly<Record<number, boolean>>>({});
  // The draft wins over the stored value. Stored `{1: true, 2: true}` with edits `{2: false}`
  // gives `{1: true, 2: false}`.
  const filters = { ...known?.tagFiltersById, ...edits };
  // Merges the touched tags into the draft, then keeps only those that differ from the stored
  // value, where an unknown tag counts as false. If tag 7 is stored as true, the first press keeps
  // `{7: false}`; the second gives `{7: true}`, which equals the stored value and is dropped.
  const edit = (touched: typeof edits) => {
    // A tag that was ticked and cleared again is not a change: another device may hide it meanwhile.
    const isChange = ([id, isHidden]: [string, boolean]) => isHidden !== (known?.tagFiltersById[Number(id)] ?? false);
    setEdits(Object.fromEntries(Object.entries({ ...edits, ...touched }).filter(isChange)));
  };
  const groups = useQuery('FilterGroup', 'online == true', ['name']);
  const foods = useListedFoods(articleId);
  // One filtered tag is enough to hide a food. The count uses the merged filters, so it follows
  // the draft before it is saved.
  const hiddenFoods = foods.filter(({ food }) => food.tags.some(({ id }) => filters[id]));

  const save = () => {
    // True when no tag is filtered, also when there are no filters at all.
    const allFilterItemsVisible = !Object.values(filters).includes(true);
    // Spreading `known` first keeps its other fields. The group filters are replaced by an empty
    // object, so saving clears them.
    dispatch(setFoodListFilters(articleId, { ...known, foodGroupFiltersById: {}, tagFiltersById: filters, allFilterItemsVisible }));
    goBack();
  };
  return (
    <SafeAreaViewWithInsets edges={['top']} style={styles.page}>
      <TopBar
        backID="foodFilters_backButton"
        onBack={goBack}
        right={known && <ArticleButton type="text" testID="foodFilters_save" text={formatMessage({ id: '_common.save' })} onPress={save} />}
        style={styles.bar}
      />
      <FoodListGuard articleId={articleId}>
        <ScrollView contentContainerStyle={styles.content}>
          <Text type="header3" role="heading" aria-level={1}>
            {formatMessage({ id: 'articles.program.foodListFilters.personalDietaryRestrictions' })}
          </Text>
          <Text>{formatMessage({ id: 'articles.program.foodListFilters.selectYourRestrictions' })}</Text>
          {groups.length === 0 ? (
            <Loading color={getTheme().colors.primary} />
          ) : (
            <View style={styles.count}>
              <Text type="small" testID="foodFilters_count" style={styles.capitals}>
                {foods.length > 0 && formatMessage({ id: 'articles.program.foodListFilters.foodItemsHidden' }, { num: hiddenFoods.length })}
              </Text>
              <Button
                onPress={() => {
                  // Resetting marks the tags as false instead of emptying the draft, which would
                  // bring the stored filters back. With 4 stored as true and 9 ticked just now,
                  // both are passed as false; `edit` keeps `{4: false}` and drops 9.
                  edit(Object.fromEntries(Object.keys(filters).map((id) => [id, false])));
                }}
                style={styles.reset}
              >
                <Text type="small" style={styles.link}>
                  {formatMessage({ id: 'articles.program.foodListFilters.resetSelection' })}
                </Text>
              </Button>
            </View>
          )}
          {groups.map(({ id, name, image, tags }) => (
            <FoodFilterGroup
              key={id}
              image={image}
              title={name}
              tags={tags}
              filters={filters}
              onPressFilter={(tag) => {
                // A tag without an entry is undefined, so its first press turns it on.
                edit({ [tag]: !filters[tag] });
              }}
            />
          ))}
        </ScrollView>
      </FoodListGuard>
    </SafeAreaViewWithInsets>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { paddingHorizontal: 4 },
  content: { padding: 16, paddingBottom: 32, gap: 12 },
  count: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  capitals: { fontSize: 12, textTransform: 'uppercase' },
  reset: { minHeight: 48 },
  link: { textDecorationLine: 'underline' },
});
