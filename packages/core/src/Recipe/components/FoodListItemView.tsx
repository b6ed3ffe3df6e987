import { type FoodItemSchema } from '@kelvo/database';
import { Thumbnail } from '@kelvo/platform/thumbnail';
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { resizedCloudinaryImage } from '../../UI/pictures';
import { Text } from '../../UI/text';

interface FoodListItemViewProps {
  item: FoodItemSchema;
  handleTouchOnCard: (item: FoodItemSchema) => void;
}

const CARD_HEIGHT = 95;
const GAP = 8;
export const FOOD_ROW_HEIGHT = CARD_HEIGHT + GAP;
const PICTURE = 68;

/** Memoised, because the list has thousands of rows: a row re-renders only when its food changes. */
export const FoodListItemView = memo(function FoodListItemView({ item, handleTouchOnCard }: FoodListItemViewProps) {
  const { colors } = getTheme();
  return (
    <View style={styles.row}>
      <Button
        testID="food_list_item"
        activeOpacity={1}
        onPress={() => {
          handleTouchOnCard(item);
        }}
        style={[styles.card, { backgroundColor: colors.ultraLightGrey }]}
      >
        <Thumbnail
          source={item.image ? resizedCloudinaryImage({ url: item.image, width: PICTURE }) : undefined}
          size={PICTURE}
          color={colors.white}
        />
        <Text numberOfLines={3} style={[styles.name, { color: colors.darkGrey }]}>
          {item.getLocalName()}
        </Text>
        <Icon name="chevronRight" size={20} color={colors.mediumGrey} />
      </Button>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: FOOD_ROW_HEIGHT, paddingTop: GAP, paddingHorizontal: 8 },
  card: { height: CARD_HEIGHT, flexDirection: 'row', gap: 12, paddingHorizontal: 12, borderRadius: 8 },
  name: { flex: 1 },
});
