/*
 * Lets the user put together a selection of medications from search results or, while there are
 * none, from those stored on the device. The selection is local state until "Add" passes it to
 * `choose`; cancelling just closes the view. The query is kept here as well as dispatched, and the
 * results and the paging state come back through the Redux store. Selecting a result clears query
 * and results, so the stored medications show again and the next search can start.
 */
import { getIdFromRealmMedicationSuperClass } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { filterMedicationSearchResultsActionCreator, initMedicationSearchResultsActionCreator } from '../../trackingActions';
import { type WithTracking } from '../../trackingTypes';
import { ChangingRows, CHOICE_ROW_HEIGHT, ChoiceRow, SectionHeader } from '../../../UI/lists';
import { useUnsavedChoice } from '../../hooks/useUnsavedChoice';
import { getStoredMedications, medicationOfEntry, parseMedications, serializeMedications } from './storedMedications';
import { FoundCount, returnFocusToSearch, SearchBar, type SearchHandle } from '../../../UI/search';
import { type ChosenMedication, useMedicationEdit } from './useMedicationEdit';
import { Loading } from '../../../UI/loading';

/**
 * Medications are compared by this id and not by object identity, because the selection and the
 * two sources of the list can hold different objects for the same medication.
 */
const idOf = getIdFromRealmMedicationSuperClass;

/** The selection starts with the medications of the edit. "Add" replaces these with the selection. */
export function TrackingMedicationSearchView({ dismiss }: { dismiss: () => void }) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { height } = useWindowDimensions();
  const { entries, choose } = useMedicationEdit();
  // Read once when the view mounts, so this list does not change while the user is choosing from
  // it.
  const [stored] = useState(getStoredMedications);
  const [selection, setSelection] = useState<readonly ChosenMedication[]>(() => entries.map(medicationOfEntry));
  // The selection is kept as text, so that it can be parsed back into medications after the app
  // has ended before "Add" was pressed.
  useUnsavedChoice('medications', serializeMedications(selection), (kept) => setSelection(parseMedications(kept)), dismiss);
  const [searchQuery, setSearchQuery] = useState('');
  const found = useSelector(({ tracking }: WithTracking) => tracking.medicationSearchResults);
  const field = useRef<SearchHandle>(null);
  const selectedList = useRef<ScrollView>(null);
  // 0 while the first page loads, another number while further pages remain, and null when there
  // are none.
  const nextPage = useSelector(({ tracking }: WithTracking) => tracking.medicationsPage);
  // One medication may have several entries; they are selected and deselected together.
  const selected = useMemo(() => new Map(selection.map((medication) => [idOf(medication), medication])), [selection]);

  useEffect(
    () => () => {
      // The results live in the store and would outlive this view. Without this, the next search
      // would open with the old hits instead of the stored medications.
      dispatch(initMedicationSearchResultsActionCreator([]));
    },
    [dispatch],
  );
  const search = (query: string) => {
    setSearchQuery(query);
    dispatch(filterMedicationSearchResultsActionCreator(query));
  };
  const toggle = useCallback(
    (medication: ChosenMedication, isSelected: boolean) => {
      // Works on the present state instead of a captured one, so quick taps in a row do not undo
      // each other. The length tells which case applies: with Tee and Tropfen selected, toggling
      // Tee leaves one other, so Tee is dropped; toggling Mittel leaves two, so Mittel is
      // appended.
      setSelection((present) => {
        const others = present.filter((other) => idOf(other) !== idOf(medication));
        return others.length < present.length ? others : [...present, medication];
      });
      // `isSelected` is the state before the tap, so this runs after adding. Deselecting keeps
      // query and results.
      if (!isSelected) {
        dispatch(initMedicationSearchResultsActionCreator([]));
        setSearchQuery('');
        returnFocusToSearch(field);
      }
    },
    [dispatch],
  );
  // Only the first rows: when further pages are appended below them, taps must not be blocked.
  const firstRows = [...selected.keys(), '', ...(found.length > 0 ? found : stored).slice(0, 20).map(idOf)].join('|');
  // A row has to be `CHOICE_ROW_HEIGHT` tall, because the result list computes positions from it
  // without measuring: the row with index 3 starts at three times that height.
  const row = (medication: ChosenMedication, isSelected: boolean) => (
    <ChoiceRow key={idOf(medication)} item={medication} name={medication.name ?? ''} isSelected={isSelected} onPress={toggle} />
  );
  // The selected medications take up at most a sixth of the window height, for example 150 of 900,
  // and scroll to the end when their content changes size, so that one just appended is visible.
  // No count is passed on while the first page is loading, since the number of hits is not known
  // yet.
  return (
    <>
      <SearchBar
        ref={field}
        done="_common.add"
        onCancel={dismiss}
        onDone={() => {
          // Medications that already had an entry keep their amount here, while newly selected
          // ones start with 1, stored as 1000.
          choose(selection);
          dismiss();
        }}
        placeholder={formatMessage({ id: 'addtracking.medication.searchForMedications' })}
        testID="medication-search-header"
        value={searchQuery}
        onChangeText={search}
      />
      <FoundCount query={searchQuery} count={nextPage === 0 ? undefined : found.length} hasMore={nextPage !== null} />
      <ChangingRows shown={firstRows} style={styles.lists}>
        <SectionHeader title={formatMessage({ id: 'addtracking.medication.selectedMedication' })} />
        <ScrollView
          ref={selectedList}
          testID="selected_medications"
          onContentSizeChange={() => selectedList.current?.scrollToEnd({ animated: false })}
          keyboardShouldPersistTaps="handled"
          style={{ flexGrow: 0, flexShrink: 0, maxHeight: height / 6 }}
        >
          {[...selected.values()].map((medication) => row(medication, true))}
        </ScrollView>
        <SectionHeader title={formatMessage({ id: 'addtracking.medication.searchResults' })} />
        <FlatList<ChosenMedication>
          testID="found_medications"
          data={found.length > 0 ? found : stored}
          extraData={selected}
          keyExtractor={idOf}
          renderItem={({ item }) => row(item, selected.has(idOf(item)))}
          getItemLayout={(_, index) => ({ length: CHOICE_ROW_HEIGHT, offset: CHOICE_ROW_HEIGHT * index, index })}
          initialNumToRender={20}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          onEndReached={() => {
            // While `nextPage` is 0, the first page is still loading.
            if (searchQuery && nextPage) {
              // Repeating the action with an unchanged query asks for the next page. With null
              // there is no further page, so reaching the end does nothing.
              dispatch(filterMedicationSearchResultsActionCreator(searchQuery));
            }
          }}
          ListFooterComponent={searchQuery && nextPage !== null ? <Waiting /> : null}
        />
      </ChangingRows>
    </>
  );
}

const Waiting = () => (
  <View style={styles.waiting}>
    <Loading color={getTheme().colors.primary} />
  </View>
);

const styles = StyleSheet.create({ lists: { flex: 1 }, waiting: { height: CHOICE_ROW_HEIGHT, justifyContent: 'center' } });
