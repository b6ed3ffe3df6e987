import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { testConstants } from '../../UI/testIds';
import { Text } from '../../UI/text';

interface TrackingModalHeaderProps {
  timeButtonText: string;
  onCancelPress: () => void;
  onTimeButtonPress: () => void;
  onSavePress: () => void;
}

/** The three buttons would not fit into one bar if their texts grew with the system's font size. */
const oneBar = { maxFontSizeMultiplier: 1 };

export const TrackingModalHeader = memo(function TrackingModalHeader(props: TrackingModalHeaderProps) {
  const { timeButtonText, onCancelPress, onTimeButtonPress, onSavePress } = props;
  const {
    colors: { white },
    fonts,
  } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={styles.header}>
      <Button onPress={onCancelPress} style={[styles.button, styles.left]}>
        <Text {...oneBar} numberOfLines={1} style={[styles.action, { color: white, fontFamily: fonts.medium }]}>
          {formatMessage({ id: '_common.cancel' })}
        </Text>
      </Button>
      <Button testID="tracking-time-selector" onPress={onTimeButtonPress} style={[styles.button, styles.time]}>
        <Text {...oneBar} numberOfLines={2} style={[styles.timeText, { color: white, fontFamily: fonts.medium }]}>
          {timeButtonText}
        </Text>
        <View>
          <Icon name="chevronDown" size={16} color={white} />
        </View>
      </Button>
      <Button testID={testConstants.tracking.doneButtonID} onPress={onSavePress} style={[styles.button, styles.right]}>
        <Text {...oneBar} numberOfLines={1} style={[styles.action, { color: white, fontFamily: fonts.medium }]}>
          {formatMessage({ id: '_common.saveAll' })}
        </Text>
      </Button>
    </View>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: 6 },
  button: { height: 56, paddingHorizontal: 6 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  // The outer buttons are as wide as their texts, and the time button gets the rest. If a large zoom leaves no space, the bar wraps.
  time: { flex: 1, minWidth: 80, flexDirection: 'row', gap: 2 },
  action: { fontSize: 13, lineHeight: 20, textTransform: 'uppercase' },
  // On a narrow phone the time of day goes below the date.
  timeText: { fontSize: 13, lineHeight: 17, flexShrink: 1, textAlign: 'center' },
});
