/*
 * Lists the entries of one day in a card that takes the place of the weekly chart. The tracking
 * type decides the form of the list: food has its own component, skin shows the names of tags, and
 * the rest show text. The last two share `EntryList`, which handles rows and keys and asks a
 * function for the text of each entry. Nothing is stored here: the parent decides which day is
 * open and reacts to `onClose`.
 */
import { getTagFromKey, type TrackingData } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { DetailViewCellContainer, FoodDetailViewFlatList, FoodDetailViewFlatListType } from '../../../Dashboard/components';
import { useFormatMessage, useIntl } from '../../../Language';
import { amountWithUnitText, foodItemsOccurrencesArrayFrom } from '../../../Tracking';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { detailViewTitleForTrackingType } from '../../model/chartVocabulary';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { Card } from './Card';
import { useDayName } from './useChartDescription';

interface DetailViewProps {
  /**
   * Covers the header and the list together, so the list scrolls in what the header leaves.
   */
  height: number;
  trackingType: OverviewTrackingType;
  /**
   * Used only for the day's name in the title. It doesn't filter, so `trackingDataArray` must
   * already belong to this day.
   */
  detailViewDayIndex: number;
  trackingDataArray: readonly TrackingData[];
  /**
   * Lets the parent focus the close button after the chart, with the button that was pressed, is
   * gone.
   */
  closeButton: Ref<View>;
  onClose: () => void;
}

/** What was tracked on one day of the week. */
export function DetailView({ height, trackingType, detailViewDayIndex, trackingDataArray, closeButton, onClose }: DetailViewProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  // Upper case depends on the language: in Turkish, "i" becomes "İ".
  const { locale } = useIntl();
  const dayName = useDayName('weekly');
  // Without a title, the text is empty but still fills the row, so the close button stays at the
  // end.
  const title = detailViewTitleForTrackingType(trackingType);
  return (
    <Card>
      <View style={{ height }}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={[styles.title, { color: colors.grey, fontFamily: fonts.medium }]}>
            {title && `${formatMessage(title)} ${dayName(detailViewDayIndex)}`.toLocaleUpperCase(locale)}
          </Text>
          <Button ref={closeButton} accessibilityLabel={formatMessage({ id: '_common.close' })} hitSlop={12} onPress={onClose}>
            <Icon name="close" color={colors.grey} />
          </Button>
        </View>
        <Entries trackingType={trackingType} trackingDataArray={trackingDataArray} />
      </View>
    </Card>
  );
}

function Entries({ trackingType, trackingDataArray }: Pick<DetailViewProps, 'trackingType' | 'trackingDataArray'>) {
  switch (trackingType) {
    case 'food':
      return (
        <FoodDetailViewFlatList
          foodItemsByOccurrence={foodItemsOccurrencesArrayFrom(trackingDataArray)}
          detailViewFlatListType={FoodDetailViewFlatListType.weeklyOverview}
        />
      );
    // Skin entries are described by their tags, not by their `text`.
    case 'skin':
      return <TagDetailViewFlatList trackingDataArray={trackingDataArray} />;
    default:
      return <TextDetailViewFlatList trackingDataArray={trackingDataArray} />;
  }
}

interface EntryListProps {
  trackingDataArray: readonly TrackingData[];
}

/**
 * Rows are keyed by `realmIdString`, so it must be unique within the day. If `textOf` returns null
 * or undefined, the row stays, but is empty.
 */
const EntryList = ({ trackingDataArray, textOf }: EntryListProps & { textOf: (entry: TrackingData) => string | null | undefined }) => (
  <FlatList
    data={trackingDataArray}
    keyExtractor={({ realmIdString }) => realmIdString}
    renderItem={({ item, index }) => (
      <DetailViewCellContainer spacing={12} isLast={index === trackingDataArray.length - 1}>
        <Text style={[styles.text, { color: getTheme().colors.grey }]}>{textOf(item)}</Text>
      </DetailViewCellContainer>
    )}
  />
);

/**
 * A medication row joins name and dose, as in "Tropfen 1,125 ml". A missing name becomes an empty
 * string, as the template would otherwise print "null" or "undefined".
 */
function TextDetailViewFlatList({ trackingDataArray }: EntryListProps) {
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  return (
    <EntryList
      trackingDataArray={trackingDataArray}
      textOf={(entry) =>
        entry.trackingType === 'medications2'
          ? `${entry.getMedicationName() ?? ''} ${amountWithUnitText(entry, formatNumber, formatMessage)}`
          : entry.text
      }
    />
  );
}

/**
 * Each key is looked up together with the type of its entry. An entry without tags gives an empty
 * row.
 */
function TagDetailViewFlatList({ trackingDataArray }: EntryListProps) {
  const formatMessage = useFormatMessage();
  return (
    <EntryList
      trackingDataArray={trackingDataArray}
      textOf={({ tagsArray, trackingType }) =>
        tagsArray.map((key) => getTagFromKey(key, trackingType).getLocalizedName(formatMessage)).join(', ')
      }
    />
  );
}

/**
 * In CSS, a flex item by default doesn't get narrower than its longest word. `minWidth: 0` lifts
 * that limit, so a long title can't push the close button out of the card.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', margin: 12, gap: 12 },
  title: { flex: 1, minWidth: 0 },
  text: { flex: 1 },
});
