/*
 * Shows the medication editor: the entries as cells, buttons for adding by barcode or by name, and
 * a panel with recently used medications. `useMedicationEdit` supplies the entries and the
 * functions that change them, and the cells report edits and deletions back to it through
 * callbacks. A single state decides which full-screen view for adding is open, and both views
 * close through the same function.
 */
import { mapRealmMedicationUnitToMedicationUnit, useQuery } from '@kelvo/database';
import { loadWithRetry } from '@kelvo/platform/network';
import { getTheme } from '@kelvo/theme';
import { lazy, Suspense, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type MessageId, useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { EditorPage } from '../../components/EditorPage';
import { loadRecentlyUsedMedications } from '../../trackingActions';
import { getTrackingData } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { FullScreen } from '../../../UI/modals';
import { BarcodeScanHeader } from './BarcodeScanHeader';
import { RecentlyUsedMedicationContainer } from './RecentlyUsedMedicationContainer';
import { TrackingMedicationCellView } from './TrackingMedicationCellView';
import { TrackingMedicationSearchView } from './TrackingMedicationSearchView';
import { useMedicationEdit } from './useMedicationEdit';
import { usePartnerThanks } from './usePartnerThanks';

/** Loaded lazily, because only few users scan barcodes. */
const TrackingMedicationBarcodeScanView = lazy(async () => ({
  default: (await loadWithRetry(() => import('./TrackingMedicationBarcodeScanView'))).TrackingMedicationBarcodeScanView,
}));

export function TrackingMedicationView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { entries, change, remove } = useMedicationEdit();
  // Entries of the category "medications" are looked up apart from `entries`, so an old entry
  // appears as plain text and gets no cell.
  const olderText = useSelector(({ tracking }: WithTracking) => getTrackingData('medications', tracking.unsavedTracking)?.text);
  const storedUnits = useQuery('MedicationUnit');
  // Memoised so that the cells receive the same array until the query result changes, instead of a
  // new one at every render.
  const units = useMemo(() => storedUnits.map((unit) => mapRealmMedicationUnitToMedicationUnit(unit)), [storedUnits]);
  // One value instead of two flags, so search and scanner can't be open at the same time.
  const [addMedicationView, setAddMedicationView] = useState<'none' | 'search' | 'barcode'>('none');
  const dismissMedicationSearchViews = () => {
    setAddMedicationView('none');
  };
  // The second argument is false while the search or the scanner covers the editor.
  usePartnerThanks(entries, addMedicationView === 'none');
  useEffect(() => {
    // Runs when the editor mounts, since `dispatch` stays the same between renders.
    dispatch(loadRecentlyUsedMedications());
  }, [dispatch]);

  const text = (id: MessageId) => formatMessage({ id });
  // Builds one of the two buttons for adding. It just switches the state; the matching
  // `FullScreen` below reacts to that.
  const way = (title: MessageId, view: typeof addMedicationView) => (
    <Button
      onPress={() => {
        setAddMedicationView(view);
      }}
      style={[styles.way, { borderColor: colors.primary }]}
    >
      <Text type="small" style={[styles.wayText, { color: colors.primaryDark }]}>
        {text(title)}
      </Text>
    </Button>
  );
  // The scanner's code is fetched when it is first rendered. Until then the fallback shows a
  // header with a back button, so the user can leave even if loading takes long. The cells are
  // keyed by `realmIdString`, which keeps a cell's field and its typed text with its entry when
  // another entry is deleted.
  return (
    <EditorPage
      category="medicationsCategory"
      title={text('addtracking.medications.medicationsSupplements')}
      panel={<RecentlyUsedMedicationContainer />}
    >
      <Text style={[styles.subtitle, { color: colors.darkGrey }]}>{text('addtracking.medications.addAMedicationSupplement')}</Text>
      <View style={styles.ways}>
        {way('addtracking.medications.scanBarcode', 'barcode')}
        {way('addtracking.medications.searchAName', 'search')}
      </View>
      {/* Old entries consist of a single text. It can't be edited, but the entry can be deleted and its time changed. */}
      {olderText && <Text>{olderText}</Text>}
      <View>
        {entries.map((entry) => (
          <TrackingMedicationCellView
            key={entry.realmIdString}
            trackingData={entry}
            medicationUnitArray={units}
            onChange={(changes) => {
              // The cell passes only the changed fields, so the entry they belong to is added
              // here.
              change(entry, changes);
            }}
            onDeletePress={() => {
              remove(entry);
            }}
          />
        ))}
      </View>
      <FullScreen
        isVisible={addMedicationView === 'search'}
        dismiss={dismissMedicationSearchViews}
        label={text('addtracking.medications.searchAName')}
      >
        <TrackingMedicationSearchView dismiss={dismissMedicationSearchViews} />
      </FullScreen>
      <FullScreen
        isVisible={addMedicationView === 'barcode'}
        dismiss={dismissMedicationSearchViews}
        label={text('addtracking.medications.scanBarcode')}
        color={colors.black}
      >
        <Suspense fallback={<BarcodeScanHeader onBackPress={dismissMedicationSearchViews} />}>
          <TrackingMedicationBarcodeScanView isOpen={addMedicationView === 'barcode'} dismiss={dismissMedicationSearchViews} />
        </Suspense>
      </FullScreen>
    </EditorPage>
  );
}

/**
 * Both buttons have `flex: 1` and so share the width equally. The minimum height of 48 lets a
 * title that wraps make its button taller.
 */
const styles = StyleSheet.create({
  subtitle: { textAlign: 'center' },
  ways: { flexDirection: 'row', gap: 8 },
  way: { flex: 1, minHeight: 48, paddingHorizontal: 8, borderWidth: 1, borderRadius: 6 },
  wayText: { textAlign: 'center' },
});
