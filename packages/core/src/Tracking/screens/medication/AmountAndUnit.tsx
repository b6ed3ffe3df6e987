import { type MedicationUnit, type TrackingData } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Wheel } from '../../../UI/controls';
import { TextInput } from '../../../UI/forms';
import { Text } from '../../../UI/text';
import { trackingValueFromText } from '../../model/medicationAmounts';

interface AmountAndUnitProps {
  /** As it is written at first; then the user's own text stays. */
  amount: string;
  unit: TrackingData['medicationUnit'];
  units: readonly MedicationUnit[];
  onFocus: () => void;
  onAmount: (value: number) => void;
  onUnit: (unit: MedicationUnit) => void;
}

export const AMOUNT_HEIGHT = 168;

/** From here on the server stores no value. */
const HIGHEST_VALUE = 1_000_000_000;

export function AmountAndUnit({ amount, unit, units, onFocus, onAmount, onUnit }: AmountAndUnitProps) {
  const { colors } = getTheme();
  const { formatMessage, locale } = useIntl();
  const [text, setText] = useState(amount);
  const label = formatMessage({ id: 'addtracking.medications.quantityAmount' });
  const nameOf = (named: MedicationUnit) => named.getLocalizedName(formatMessage);
  const labels = units.map(nameOf);
  const selected = unit ? labels.indexOf(nameOf(unit)) : -1;
  return (
    <View style={[styles.details, { borderBottomColor: colors.lightGrey }]}>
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
          value={text}
          onFocus={onFocus}
          onChangeText={(typed) => {
            const value = trackingValueFromText(typed, locale);
            // Nobody takes a million of anything: the field takes no further digit.
            if (value < HIGHEST_VALUE) {
              setText(typed);
              onAmount(value);
            }
          }}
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
  details: { height: AMOUNT_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 24, borderBottomWidth: 1 },
  amount: { gap: 8 },
  field: { width: 88, height: 48, marginBottom: 0, textAlign: 'center' },
  units: { flex: 1 },
});
