/*
 * Renders one medication entry as a row with its name, its amount and a delete button, and below
 * it a fold in which amount and unit are edited. Whether the fold is open and which typed text was
 * refused are read from the Redux store under the entry's `realmIdString`. Edits and deletion
 * leave through the callbacks in the props, so the entry itself is not modified here. Opening the
 * row or focusing the amount collapses the recently used medications.
 */
import { type MedicationUnit, type TrackingData } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage, useIntl } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { RefusedNumberMessage } from '../../components/RefusedNumberMessage';
import { amountWithUnitText } from '../../model/medicationAmounts';
import { collapseRecentlyUsedMedicationActionCreator, toggleMedicationCellActionCreator } from '../../trackingActions';
import { getMedicationCellExpandedState } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { Fold } from '../../../UI/layouts';
import { AMOUNT_HEIGHT, AmountAndUnit } from './AmountAndUnit';

interface TrackingMedicationCellViewProps {
  trackingData: TrackingData;
  /** All available units. */
  medicationUnitArray: readonly MedicationUnit[];
  onDeletePress: () => void;
  /**
   * Carries just the field that was edited, so that a new unit does not overwrite the amount, or
   * the reverse.
   */
  onChange: (changes: Pick<Partial<TrackingData>, 'value' | 'medicationUnit'>) => void;
}

/** A medication. When the cell is expanded, its amount and unit can be changed below. */
export function TrackingMedicationCellView(props: TrackingMedicationCellViewProps) {
  const { trackingData, medicationUnitArray, onDeletePress, onChange } = props;
  const { realmIdString, medicationUnit } = trackingData;
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  const dispatch = useDispatch();
  const isOpen = useSelector(({ tracking }: WithTracking) =>
    getMedicationCellExpandedState(tracking.medicationCellsExpandedState, realmIdString),
  );
  // Text that could not be read as an amount, such as "1-2". While it exists, it is shown in place
  // of the stored amount, because the entry's value is then null.
  const refusedText = useSelector(({ tracking }: WithTracking) => tracking.refusedNumbers[realmIdString]?.text);
  const makeRoom = () => {
    dispatch(collapseRecentlyUsedMedicationActionCreator());
  };
  const name = trackingData.getMedicationName() ?? '';
  // Typed as `object`, so that spreading it into the button adds no property for the type checker
  // to compare with the button's props.
  const state: object = { 'aria-expanded': isOpen };
  return (
    <View style={[styles.cell, { borderBottomColor: colors.lightGrey }]}>
      <View style={styles.row}>
        <Button
          {...state}
          testID="medication_cell"
          onPress={() => {
            // `isOpen` is still the state before the tap. Closing a cell therefore leaves the
            // recently used medications as they are.
            if (!isOpen) {
              makeRoom();
            }
            dispatch(toggleMedicationCellActionCreator(realmIdString));
          }}
          style={styles.medication}
        >
          <Text numberOfLines={2} style={[styles.name, { color: colors.darkGrey }]}>
            {name}
          </Text>
          {refusedText ? (
            <Text numberOfLines={1} style={[styles.refused, { color: colors.darkGrey }]}>
              {refusedText}
            </Text>
          ) : (
            medicationUnit && (
              <Text style={{ color: colors.primaryDark }}>{amountWithUnitText(trackingData, formatNumber, formatMessage)}</Text>
            )
          )}
        </Button>
        <Button
          accessibilityLabel={`${formatMessage({ id: '_common.delete.Normal' })}: ${name}`}
          onPress={onDeletePress}
          style={styles.remove}
        >
          <Icon name="close" size={18} color={colors.grey} />
        </Button>
      </View>
      <Fold isOpen={isOpen} height={AMOUNT_HEIGHT}>
        <AmountAndUnit
          entry={trackingData}
          units={medicationUnitArray}
          onFocus={makeRoom}
          onAmount={(value) => {
            // May be null as well as a number: after "1-2" is typed, the entry's value is null.
            onChange({ value });
          }}
          onUnit={(unit) => {
            onChange({ medicationUnit: unit });
          }}
        />
      </Fold>
      <RefusedNumberMessage entryKey={realmIdString} isFieldShown={isOpen} textStyle={styles.message} />
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { borderBottomWidth: 1 },
  row: { minHeight: 59, flexDirection: 'row' },
  medication: { flex: 1, flexDirection: 'row', justifyContent: 'flex-start', gap: 12, paddingVertical: 8 },
  name: { flex: 1 },
  refused: { maxWidth: '40%' },
  message: { marginBottom: 12 },
  remove: { width: 44 },
});
