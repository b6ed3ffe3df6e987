import { type MedicationUnit, type TrackingData } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Wheel } from '../../../UI/controls';
import { TextInput } from '../../../UI/forms';
import { Text } from '../../../UI/text';
import { useNumberField } from '../../hooks/useNumberField';
import { amountText, readAmount } from '../../model/medicationAmounts';

interface AmountAndUnitProps {
  entry: TrackingData;
  units: readonly MedicationUnit[];
  onFocus: () => void;
  onAmount: (value: number | null) => void;
  onUnit: (unit: MedicationUnit) => void;
}

export const AMOUNT_HEIGHT = 168;

export function AmountAndUnit({ entry, units, onFocus, onAmount, onUnit }: AmountAndUnitProps) {
  const { colors } = getTheme();
  const { formatMessage, formatNumber, locale } = useIntl();
  const field = useNumberField({
    entryKey: entry.realmIdString,
    written: amountText(entry, formatNumber),
    read: (text) => readAmount(text, locale),
    onValue: onAmount,
  });
  const label = formatMessage({ id: 'addtracking.medications.quantityAmount' });
  const nameOf = (named: MedicationUnit) => named.getLocalizedName(formatMessage);
  const labels = units.map(nameOf);
  const selected = entry.medicationUnit ? labels.indexOf(nameOf(entry.medicationUnit)) : -1;
  return (
    <View style={[styles.details, { borderTopColor: colors.lightGrey }]}>
      <View style={styles.amount}>
        <Text type="small" style={{ color: colors.darkGrey }}>
          {label}
        </Text>
        <TextInput
          accessibilityLabel={label}
          testID="medication_amount_input"
          keyboardType="decimal-pad"
          returnKeyType="done"
          selectTextOnFocus
          {...field}
          onFocus={onFocus}
          style={styles.field}
        />
      </View>
      <Wheel
        rows={3}
        label={formatMessage({ id: 'addtracking.medications.unit' })}
        testID="medication_unit_wheel"
        labels={labels}
        selected={selected < 0 ? undefined : selected}
        onSelect={(position) => {
          const chosen = units[position];
          if (chosen) {
            onUnit(chosen);
          }
        }}
        style={styles.units}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  details: { height: AMOUNT_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 24, borderTopWidth: 1 },
  amount: { gap: 8 },
  field: { width: 88, height: 48, marginBottom: 0, textAlign: 'center' },
  units: { flex: 1 },
});
