import { type FoodItemSchema } from '@kelvo/database';
import { Thumbnail } from '@kelvo/platform/thumbnail';
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AvoidedWarning } from '../../Diet';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { resizedCloudinaryImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { avoidedIn } from '../model/offers';

interface FoodListItemViewProps {
  item: FoodItemSchema;
  /** The ids of the tags that the user must avoid. */
  avoided: ReadonlySet<number>;
  handleTouchOnCard: (item: FoodItemSchema) => void;
}

const CARD_HEIGHT = 95;
const GAP = 8;
export const FOOD_ROW_HEIGHT = CARD_HEIGHT + GAP;
const PICTURE = 68;

/** Memoised, because the list has thousands of rows: a row re-renders only when its food or `avoided` changes. */
export const FoodListItemView = memo(function FoodListItemView({ item, avoided, handleTouchOnCard }: FoodListItemViewProps) {
  const { colors } = getTheme();
  const reasons = avoidedIn(item, avoided);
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
        <View style={styles.texts}>
          <Text numberOfLines={reasons.length > 0 ? 2 : 3} style={{ color: colors.darkGrey }}>
            {item.getLocalName()}
          </Text>
          {reasons.length > 0 && <AvoidedWarning avoided={reasons} numberOfLines={2} maxFontSizeMultiplier={1} style={styles.warning} />}
        </View>
        <Icon name="chevronRight" size={20} color={colors.mediumGrey} />
      </Button>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: FOOD_ROW_HEIGHT, paddingTop: GAP, paddingHorizontal: 8 },
  card: { height: CARD_HEIGHT, flexDirection: 'row', gap: 12, paddingHorizontal: 12, borderRadius: 8 },
  texts: { flex: 1 },
  // Two lines of the warning fit below two lines of the name, even in the largest text size.
  warning: { lineHeight: 16 },
});
