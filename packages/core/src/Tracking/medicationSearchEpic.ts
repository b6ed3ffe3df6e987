/*
 * Searches medications for the typed text in the server's catalogue and among the user's own, and
 * emits one action with the whole new list and the next page number. After the typing pause, the
 * list and page are read from the store, so a further page is appended to what is there at that
 * moment. If the first page fails, locally stored medications stand in for the catalogue.
 */
import { getIdFromRealmMedicationSuperClass, localDatabase } from '@kelvo/database';
import { catchError, EMPTY, from, map, type Observable, of, switchMap, timeout, timer } from 'rxjs';

import { type AppAction, type AppEpic, type EpicDependencies, on } from '../Effects';
import { newCustomMedication, storeCatalogueMedications } from './model/medicationRecords';
import {
  filterMedicationSearchResultsActionCreator,
  filterMedicationSearchResultsSuccessActionCreator,
  initMedicationSearchResultsActionCreator,
} from './trackingActions';
import { type FoundMedication, type TrackingState, type WithTracking } from './trackingTypes';

const TYPING_PAUSE_MS = 200;
const PAGE_SIZE = 100;
const TIMEOUT_MS = 5500;

const storedMedications = <Type extends 'Medication' | 'MedicationCustom'>(type: Type, query: string) =>
  localDatabase.objects(type).filtered('deleted == false AND name CONTAINS[c] $0', query).sorted('name');

/** Offers a new medication with the typed name, unless a known one has exactly this name. */
const offerUnless = (known: readonly FoundMedication[], query: string) =>
  known.some(({ name }) => name === query) ? [] : [newCustomMedication(query)];

/**
 * A Map keeps the first position of a repeated key but its last value: ids 1, 2, 2, 3 become 1, 2,
 * 3 with the newer record for 2.
 */
const withoutRepeats = (medications: readonly FoundMedication[]): FoundMedication[] => [
  ...new Map(medications.map((medication) => [getIdFromRealmMedicationSuperClass(medication), medication])).values(),
];

function search(
  typed: string,
  { medicationSearchResults, medicationsPage }: TrackingState,
  { searchMedications }: EpicDependencies['server'],
): Observable<AppAction> {
  const query = typed.trim(); // keyboards add a space after a suggested word
  if (!query) {
    return of(filterMedicationSearchResultsSuccessActionCreator([], null));
  }
  // Without a page number the search starts at offset 0; page 1 gives offset 100.
  const page = medicationsPage ?? 0;
  const own = [...storedMedications('MedicationCustom', query)];
  return from(searchMedications({ query, limit: PAGE_SIZE, offset: page * PAGE_SIZE })).pipe(
    timeout(TIMEOUT_MS),
    map(({ data: { results, next } }) => {
      const found = [...storeCatalogueMedications(results), ...own];
      // Only an empty first page means that the catalogue doesn't know the name; an empty later
      // page just ends the list.
      const isUnknown = page === 0 && results.length === 0;
      const list = page ? [...medicationSearchResults, ...found] : [...found, ...(isUnknown ? offerUnless(own, query) : [])];
      // Null records that no further page follows.
      return filterMedicationSearchResultsSuccessActionCreator(withoutRepeats(list), next ? page + 1 : null);
    }),
    catchError(() => {
      if (page) {
        return EMPTY; // the list stays, and the page can be requested again
      }
      const known = [...storedMedications('Medication', query), ...own];
      return of(filterMedicationSearchResultsSuccessActionCreator([...known, ...offerUnless(known, query)], null));
    }),
  );
}

/** Debounces typing. A new query and the end of the search both discard a response that is still pending. */
export const filterMedicationSearchResultsEpic: AppEpic<WithTracking> = (actions, state, { server }) =>
  actions.pipe(
    on(filterMedicationSearchResultsActionCreator, initMedicationSearchResultsActionCreator),
    switchMap((action) =>
      filterMedicationSearchResultsActionCreator.match(action)
        ? timer(TYPING_PAUSE_MS).pipe(switchMap(() => search(action.query, state.value.tracking, server)))
        : EMPTY,
    ),
  );
