/*
 * Draws one card of the day's list: a head with time and category, then the body of each entry.
 * The first entry decides the category for the whole card, so the card must not be empty. Thanks
 * to memo, a cell renders again for its props only when card or onPress is another object, which
 * is why the list passes a callback kept by useCallback.
 */
import { labelFromTrackingCategoryType, trackingCategoryTypeFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage, useIntl } from '../../../Language';
import { TemplateTouchable } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { type DayCard } from '../../model/dayCards';
import { EntryBody } from './EntryBody';

/**
 * No line follows an entry of these types, whatever the type of the next one.
 */
const typesWithoutLine: ReadonlySet<string> = new Set(['food', 'skin', 'weight']);

/** A card with entries that were saved together. A tap on it opens them in the editor. */
export const DailyOverviewCell = memo(function DailyOverviewCell({ card, onPress }: { card: DayCard; onPress: (card: DayCard) => void }) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const { formatTime } = useIntl();
  const { trackingDataArray, timeStamp } = card;
  const category = labelFromTrackingCategoryType(trackingCategoryTypeFrom(trackingDataArray[0].trackingType));
  return (
    <TemplateTouchable
      activeOpacity={1}
      onPress={() => {
        // Handing the card back lets one callback serve the whole list, instead of a new one for
        // each cell.
        onPress(card);
      }}
      style={[styles.card, { backgroundColor: colors.white }]}
    >
      <View style={styles.head}>
        <Icon name="clock" size={16} color={colors.dusk} />
        <Text type="small" style={{ color: colors.dusk }}>
          {formatTime(timeStamp, { timeStyle: 'short' })}
        </Text>
        <Text type="small" style={[styles.category, { color: colors.dusk, fontFamily: fonts.semibold }]}>
          {category && formatMessage(category)}
        </Text>
        <Icon name="edit" size={20} color={colors.primaryDark} />
      </View>
      {trackingDataArray.map((entry, index) => (
        <Fragment key={entry.realmIdString}>
          <EntryBody entry={entry} />
          {index < trackingDataArray.length - 1 && !typesWithoutLine.has(entry.trackingType) && (
            <View style={[styles.line, { backgroundColor: colors.lightGrey }]} />
          )}
        </Fragment>
      ))}
    </TemplateTouchable>
  );
});

/**
 * The hidden overflow cuts a photo of full width at the rounded corners. The category takes the
 * free width of the head and so keeps the edit icon at the right end. The line starts where the
 * text of an EntryRow does: 16 of padding, 32 for the icon and 12 of gap make 60.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 16, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  category: { flex: 1, minWidth: 0 },
  line: { height: StyleSheet.hairlineWidth, marginLeft: 60 },
});
