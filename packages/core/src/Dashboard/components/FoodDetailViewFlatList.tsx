import { capitalize } from '@kelvo/app-config/texts';
import { getTheme } from '@kelvo/theme';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { type FoodItemOccurrence } from '../../Tracking';
import { Text } from '../../UI/text';
import { DetailViewCellContainer } from './DetailViewCellContainer';

export enum FoodDetailViewFlatListType {
  worstInsight,
  bestInsight,
  weeklyOverview,
}

/** Dark enough to be read on white. */
const titleColors = {
  [FoodDetailViewFlatListType.worstInsight]: 'raspberryRed',
  [FoodDetailViewFlatListType.bestInsight]: 'kaleGreen',
  [FoodDetailViewFlatListType.weeklyOverview]: 'grey',
} as const;

/** The number of rows that fit into a card. */
const ROWS_WITHOUT_SCROLLING = 5;

/** Makes the list focusable: its rows aren't, so it couldn't be scrolled by keyboard otherwise. React Native's types lack `tabIndex`. */
const byKeyboard: object = { tabIndex: 0 };

interface FoodDetailViewFlatListProps extends Omit<FlatListProps<FoodItemOccurrence>, 'data' | 'renderItem'> {
  foodItemsByOccurrence: readonly FoodItemOccurrence[];
  detailViewFlatListType: FoodDetailViewFlatListType;
}

/** What was eaten, and how often. */
export function FoodDetailViewFlatList({ foodItemsByOccurrence, detailViewFlatListType, ...rest }: FoodDetailViewFlatListProps) {
  const scrolls =
    detailViewFlatListType === FoodDetailViewFlatListType.weeklyOverview || foodItemsByOccurrence.length > ROWS_WITHOUT_SCROLLING;
  // Scrolling stays enabled for short lists: in a browser, a swipe that starts on a list without scrolling can't scroll the page either.
  return (
    <FlatList
      {...rest}
      {...(scrolls && byKeyboard)}
      data={foodItemsByOccurrence}
      keyExtractor={({ foodItem }) => `${foodItem.getId()}`}
      showsVerticalScrollIndicator={scrolls}
      renderItem={({ item, index }) => (
        <FoodDetailViewItem
          {...item}
          isLast={index === foodItemsByOccurrence.length - 1}
          titleColor={getTheme().colors[titleColors[detailViewFlatListType]]}
        />
      )}
    />
  );
}

interface FoodDetailViewItemProps extends FoodItemOccurrence {
  isLast: boolean;
  titleColor: string;
}

function FoodDetailViewItem({ foodItem, occurrence, isLast, titleColor }: FoodDetailViewItemProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const name = foodItem.getLocalName();
  const rules = foodItem.getActiveRules();
  return (
    <DetailViewCellContainer spacing={12} isLast={isLast}>
      <View style={styles.food}>
        <Text style={{ color: titleColor }}>{capitalize(name)}</Text>
        {rules.length > 0 && (
          <Text type="small" style={[styles.rules, { color: colors.grey }]}>
            {rules.map((rule) => rule.name ?? '').join(', ')}
          </Text>
        )}
      </View>
      <View style={styles.count}>
        <Text>{occurrence}</Text>
        <Text type="small">{formatMessage({ id: 'overview.detailView.time' }, { numberOfTimes: occurrence })}</Text>
      </View>
    </DetailViewCellContainer>
  );
}

const styles = StyleSheet.create({
  food: { flex: 1, minWidth: 0 },
  rules: { fontSize: 13, lineHeight: 18 },
  count: { alignItems: 'center' },
});
