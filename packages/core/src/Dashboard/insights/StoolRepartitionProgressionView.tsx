import { trackingIconFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { TrackingIcon } from '../../Images/Tracking';
import { useFormatMessage } from '../../Language';
import { TrackingSliderTextArray } from '../../Tracking';
import { ProgressBar } from '../../UI/controls';
import { Text } from '../../UI/text';

export interface StoolItem {
  /** The position on the stool slider, counted from 1; 0 when nothing was tracked. */
  type: number;
  percentage: number;
}

/** One form of stool: how it looks, what it is called, and its share. */
export function StoolRepartitionProgressionView({ stoolItem: { type, percentage } }: { stoolItem: StoolItem }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const isKnown = type > 0;
  const answer = TrackingSliderTextArray.trackingTextArrayFromTrackingType('stool')[type - 1];
  const name = formatMessage(answer ?? { id: 'dashboard.stoolTypes.trackStoolToSeeData' });
  const icon = trackingIconFrom('stool', type);
  const share = isKnown ? `${percentage}%` : '%';
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        {icon && (
          <TrackingIcon
            name={icon}
            size={isKnown ? 36 : 45}
            color={isKnown ? colors.trafficLightColorScaleStool[type] : colors.emptyStatePurple}
          />
        )}
      </View>
      <View style={styles.bar}>
        <ProgressBar aria-hidden progress={percentage / 100} progressTintColor={isKnown ? colors.blue : colors.emptyStatePurple} />
        <Text type="small">{name}</Text>
      </View>
      <View style={[styles.circle, { backgroundColor: isKnown ? colors.primary : colors.emptyStatePurple }]}>
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={{ color: colors.white, fontFamily: fonts.semibold, fontSize: isKnown ? (share === '100%' ? 14 : 17) : 25 }}
        >
          {share}
        </Text>
      </View>
    </View>
  );
}

const CIRCLE = 55;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  icon: { width: 45, alignItems: 'center' },
  bar: { flex: 1, minWidth: 0, gap: 6 },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, alignItems: 'center', justifyContent: 'center' },
});
