import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Touchable } from '../../buttons/Touchable';
import { Backdrop } from '../../modals/Backdrop';
import { Text } from '../../text';

interface PickerDialogProps {
  children: ReactNode;
  onCancel: () => void;
  onConfirm: () => void;
}

/** The card around the date picker and the time picker. A tap outside of the card cancels. */
export function PickerDialog({ children, onCancel, onConfirm }: PickerDialogProps) {
  const { colors, fonts } = getTheme();
  const { formatMessage } = useIntl();
  const button = (title: string, onPress: () => void) => (
    <Touchable onPress={onPress} hitSlop={8} style={styles.button}>
      <Text style={{ color: colors.primaryDark, fontFamily: fonts.semibold }}>{title}</Text>
    </Touchable>
  );
  return (
    <View style={styles.screen}>
      <Backdrop color={colors.blackOpacity40} onPress={onCancel} />
      <View testID="dateTimePickerDialog" style={[styles.card, { backgroundColor: colors.white }]}>
        <ScrollView style={styles.picker}>{children}</ScrollView>
        <View style={styles.buttons}>
          {button(formatMessage({ id: '_common.cancel', defaultMessage: 'Cancel' }), onCancel)}
          {button(formatMessage({ id: '_common.OK', defaultMessage: 'OK' }), onConfirm)}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 8 },
  card: { flexShrink: 1, width: '100%', maxWidth: 360, borderRadius: 16, paddingVertical: 16, paddingHorizontal: 12 },
  picker: { flexGrow: 0 }, // only as high as its content, and scrollable: in landscape, a month is higher than the screen
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 8 },
  button: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 12 },
});
