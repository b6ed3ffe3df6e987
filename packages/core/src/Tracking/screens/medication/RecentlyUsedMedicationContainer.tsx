import { type TrackingData } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormatMessage, useIntl } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { amountWithUnitText } from '../../model/medicationAmounts';
import { RecentlyUsedFavouriteComponentType, type WithTracking } from '../../trackingTypes';
import { RecentlyUsedPresenter } from '../panels/RecentlyUsedPresenter';
import { useMedicationEdit } from './useMedicationEdit';

/** Offers recently taken medications, each with the amount that was taken last. */
export function RecentlyUsedMedicationContainer() {
  const { entries, addEntry } = useMedicationEdit();
  const recent = useSelector(({ tracking }: WithTracking) => tracking.recentlyUsedMedications);
  const present = new Set(entries.map((entry) => entry.getMedicationName()));
  return (
    <RecentlyUsedPresenter
      componentType={RecentlyUsedFavouriteComponentType.RecentlyUsedMedication}
      data={recent.filter((entry) => !present.has(entry.getMedicationName()))}
      keyOf={({ realmIdString }) => realmIdString}
      renderCell={(entry) => (
        <RecentlyUsedMedicationCell
          trackingData={entry}
          onPress={() => {
            addEntry(entry);
          }}
        />
      )}
    />
  );
}

function RecentlyUsedMedicationCell({ trackingData, onPress }: { trackingData: TrackingData; onPress: () => void }) {
  const { colors } = getTheme();
  const { formatNumber } = useIntl();
  const formatMessage = useFormatMessage();
  return (
    <Button testID="recent_medication" onPress={onPress} style={[styles.cell, { borderBottomColor: colors.divider }]}>
      <Text numberOfLines={1} style={[styles.name, { color: colors.darkGrey }]}>
        {trackingData.getMedicationName()}
      </Text>
      <Text style={{ color: colors.darkGrey }}>{amountWithUnitText(trackingData, formatNumber, formatMessage)}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  cell: { height: 50, flexDirection: 'row', gap: 12, marginHorizontal: 16, borderBottomWidth: 1 },
  name: { flex: 1 },
});
