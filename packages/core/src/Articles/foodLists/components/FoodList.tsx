/*
 * Draws the selected foods as a virtualised list, with the optional header and the title scrolling
 * above them. Pressing a row pushes the detail screen with the ids of the food, its list item and
 * the article. The food's id is also the key of its row, so a food may occur only once in `foods`.
 * An empty array shows a message under the title instead.
 */
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { memo, type ReactElement, useCallback } from 'react';
import { FlatList, Keyboard, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { Text } from '../../../UI/text';
import { FOOD_ITEM_HEIGHT, FoodItem } from './FoodItem';
import { FoodListTitle } from './FoodListTitle';
import { type ListedFood } from '../model/foodSelection';

interface FoodListProps {
  articleId: number;
  foods: readonly ListedFood[];
  title: string;
  /** Scrolls with the foods. */
  header?: ReactElement;
}

/** Memoised, so that it doesn't re-render with every letter that the user types into the search field. */
export const FoodList = memo(function FoodList({ articleId, foods, title, header }: FoodListProps) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  // Stays the same function until the navigation or the article changes. A new one for each render
  // would defeat the memoisation of every `FoodItem`.
  const openFood = useCallback(
    (foodItemId: number, foodListItemId: string) => {
      // Passes ids and no database records, which keeps the route parameters plain values.
      navigation.push(ScreenNames.FoodDetailV2, { foodItemId, foodListItemId, articleId });
    },
    [navigation, articleId],
  );
  // `windowSize` counts in visible lengths, so 2 keeps the screen plus about half a screen on
  // either side rendered. The known row height spares the list from measuring. Because taps are
  // `handled`, a row reacts to the first tap while the keyboard is open, and moving a finger over
  // the list closes the keyboard.
  return (
    <FlatList
      testID="foodList"
      data={foods}
      keyExtractor={({ food }) => String(food.id)}
      renderItem={({ item: { food, rating } }) => (
        <FoodItem
          food={food}
          foodListItemId={rating.realmId}
          label={rating.label}
          servingSize={rating.servingSize}
          servingSizeUnit={rating.servingSizeUnit}
          onPress={openFood}
        />
      )}
      ListHeaderComponent={
        <View style={styles.header}>
          {header}
          <FoodListTitle title={title} />
        </View>
      }
      ListEmptyComponent={<Text style={styles.nothing}>{formatMessage({ id: 'articles.foodList.foodsDontMatchFilters' })}</Text>}
      getItemLayout={(_, index) => ({ length: FOOD_ITEM_HEIGHT, offset: index * FOOD_ITEM_HEIGHT, index })}
      initialNumToRender={12}
      windowSize={2}
      maxToRenderPerBatch={12}
      updateCellsBatchingPeriod={16}
      keyboardShouldPersistTaps="handled"
      onTouchMove={Keyboard.dismiss}
    />
  );
});

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  nothing: { padding: 16 },
});
