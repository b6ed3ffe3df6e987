/*
 * Shows one food together with the user's list entry for it, each looked up in the local database
 * by its own route parameter. The two lookups are independent, and the detail view is rendered
 * only when both succeed.
 */
import { type Stored, useQuery } from '@kelvo/database';
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { ArticleHeader, NotFound } from '../components';
import { FoodDetail } from '../foodLists/components/FoodDetail';

interface Params {
  foodItemId?: number;
  /** The `realmId` of the food's `ArticleFoodListItem`. */
  foodListItemId?: string;
}

/** The record whose property `key` has this value. Re-renders when the record changes. */
const useRecord = <Name extends 'FoodItemSchema' | 'ArticleFoodListItem'>(type: Name, key: string, value: unknown) =>
  useQuery(type, [`${key} == $0`, value ?? null])[0] as Stored<Name> | undefined;

export function FoodDetailScreenV2() {
  const { foodItemId, foodListItemId } = (useRoute().params ?? {}) as Params;
  const { goBack } = useNavigation();
  // Hooks can't be skipped, so a missing parameter is still queried, as null.
  const food = useRecord('FoodItemSchema', 'id', foodItemId);
  const rating = useRecord('ArticleFoodListItem', 'realmId', foodListItemId);
  // If either record is missing, now or after a later update, the page falls back to `NotFound`,
  // with a header that still leads back.
  return food && rating ? (
    <FoodDetail food={food} rating={rating} goBack={goBack} />
  ) : (
    <View style={styles.page}>
      <ArticleHeader onBackButtonPress={goBack} showProgressBar={false} />
      <NotFound />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
