import { getTheme } from '@kelvo/theme';
import { Pressable, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { OverviewsEnum } from '../overviewsTypes';

const tabs = [
  { overview: OverviewsEnum.daily, id: 'overview.day' },
  { overview: OverviewsEnum.weekly, id: 'overview.week' },
  { overview: OverviewsEnum.monthly, id: 'overview.month' },
] as const;

interface OverviewTabsProps {
  selected: OverviewsEnum;
  onSelect: (overview: OverviewsEnum) => void;
}

export function OverviewTabs({ selected, onSelect }: OverviewTabsProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View role="tablist" style={styles.row}>
      <View style={[styles.track, { backgroundColor: colors.primaryDark }]} />
      {tabs.map(({ overview, id }) => {
        const isSelected = overview === selected;
        return (
          <Pressable
            key={overview}
            role="tab"
            aria-selected={isSelected}
            onPress={() => {
              onSelect(overview);
            }}
            style={styles.tab}
          >
            <View style={[styles.label, isSelected && { backgroundColor: colors.white }]}>
              <Text type="small" style={{ color: isSelected ? colors.primaryDark : colors.white, fontFamily: fonts.semibold }}>
                {formatMessage({ id })}
              </Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const HEIGHT = 44;
const MARGIN = 6;
const RADIUS = (HEIGHT - 2 * MARGIN) / 2;

const styles = StyleSheet.create({
  // The touch areas are higher than the visible tabs.
  row: { flexDirection: 'row', height: HEIGHT, marginHorizontal: 16 },
  track: { position: 'absolute', left: 0, right: 0, top: MARGIN, bottom: MARGIN, borderRadius: RADIUS },
  tab: { flex: 1, paddingVertical: MARGIN },
  label: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS },
});
