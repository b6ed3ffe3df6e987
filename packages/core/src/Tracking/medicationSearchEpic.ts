import { getIdFromRealmMedicationSuperClass, localDatabase } from '@kelvo/database';
import { catchError, EMPTY, from, map, type Observable, of, switchMap, timeout, timer } from 'rxjs';

import { type AppAction, type AppEpic, type EpicDependencies, on } from '../Effects';
import { type CatalogueMedication, newCustomMedication, storeCatalogueMedications } from './model/medicationRecords';
import {
  filterMedicationSearchResultsActionCreator,
  filterMedicationSearchResultsSuccessActionCreator,
  initMedicationSearchResultsActionCreator,
} from './trackingActions';
import { type FoundMedication, type TrackingState, type WithTracking } from './trackingTypes';

const TYPING_PAUSE_MS = 200;
const PAGE_SIZE = 100;
const TIMEOUT_MS = 5500;

/** Medications that the user named and that hold the query behind their beginning. */
const ownMedications = (query: string) =>
  localDatabase
    .objects('MedicationCustom')
    .filtered('deleted == false AND name CONTAINS[c] $0 AND NOT name BEGINSWITH[c] $0', query)
    .sorted('name');

/** What nobody knows can be added under the name that was typed. */
const offerFor = (query: string) =>
  localDatabase.objects('MedicationCustom').filtered('name == $0', query).isEmpty() ? [newCustomMedication(query)] : [];

const withoutRepeats = (medications: readonly FoundMedication[]): FoundMedication[] => [
  ...new Map(medications.map((medication) => [getIdFromRealmMedicationSuperClass(medication), medication])).values(),
];

function search(
  query: string,
  { medicationSearchResults, medicationsPage }: TrackingState,
  { searchMedications }: EpicDependencies['server'],
): Observable<AppAction> {
  if (!query) {
    return of(filterMedicationSearchResultsSuccessActionCreator([], null));
  }
  const page = medicationsPage ?? 0;
  return from(searchMedications<CatalogueMedication>({ query, limit: PAGE_SIZE, offset: page * PAGE_SIZE })).pipe(
    timeout(TIMEOUT_MS),
    map(({ data: { results, next } }) => {
      const found = [...storeCatalogueMedications(results), ...ownMedications(query)];
      const isUnknown = page === 0 && results.length === 0;
      const list = page ? [...medicationSearchResults, ...found] : [...found, ...(isUnknown ? offerFor(query) : [])];
      return filterMedicationSearchResultsSuccessActionCreator(withoutRepeats(list), next ? page + 1 : null);
    }),
    // A further page that fails leaves the list as it is, and can be asked for again.
    catchError(() => (page ? EMPTY : of(filterMedicationSearchResultsSuccessActionCreator([newCustomMedication(query)], null)))),
  );
}

/** Each letter drops what is still under way, and so does the end of the search. */
export const filterMedicationSearchResultsEpic: AppEpic<WithTracking> = (actions, state, { server }) =>
  actions.pipe(
    on(filterMedicationSearchResultsActionCreator, initMedicationSearchResultsActionCreator),
    switchMap((action) =>
      filterMedicationSearchResultsActionCreator.match(action)
        ? timer(TYPING_PAUSE_MS).pipe(switchMap(() => search(action.query, state.value.tracking, server)))
        : EMPTY,
    ),
  );
