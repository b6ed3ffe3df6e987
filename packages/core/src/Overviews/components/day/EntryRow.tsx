import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TrackingIcon, type TrackingIconName } from '../../../Images/Tracking';
import { Text } from '../../../UI/text';

interface EntryRowProps {
  icon: TrackingIconName | undefined;
  iconColor?: string;
  text?: string | null;
  /** Shown at the right end. */
  amount?: string;
  /** Shown below the text. */
  children?: ReactNode;
}

/** One entry of a card: its icon, and next to it what was tracked. */
export function EntryRow({ icon, iconColor, text, amount, children }: EntryRowProps) {
  const { colors, fonts } = getTheme();
  return (
    <View style={styles.row}>
      <View style={styles.icon}>{icon && <TrackingIcon name={icon} size={32} color={iconColor} />}</View>
      <View style={styles.content}>
        {!!text && <Text style={{ color: colors.blueBerry }}>{text}</Text>}
        {children}
      </View>
      {!!amount && <Text style={[styles.amount, { color: colors.blueBerry, fontFamily: fonts.medium }]}>{amount}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  icon: { width: 32, height: 32 },
  // As high as the icon, so that a single line stands beside its middle.
  content: { flex: 1, minHeight: 32, justifyContent: 'center', gap: 8 },
  amount: { maxWidth: '45%', alignSelf: 'center', textAlign: 'right' },
});
