/*
 * Lists the cards of the selected day, or shows the empty state if there are none. The cards come
 * from a memoised selector whose inputs are the day and two marks of change, so they are read
 * again only when one of these differs. A tap on a card puts its entries into the tracking state
 * and then opens the tracking screen.
 */
import { getTheme } from '@kelvo/theme';
import { createSelector } from '@reduxjs/toolkit';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type WithFoodItems } from '../../../FoodDatabase';
import { initTrackingActionCreator, type WithTracking } from '../../../Tracking';
import { getCardEdit } from '../../model/cardEdit';
import { type DayCard, getDayCards } from '../../model/dayCards';
import { getSelectedDayFromStateSelector, type WithOverviews } from '../../overviewsSlice';
import { DailyOverviewCell } from './DailyOverviewCell';
import { EmptyStateDailyOverview } from './EmptyStateDailyOverview';

/** Reads the cards again when another day is selected, when the journal changes, and after a download of foods: meals refer to them. */
const dayCardsSelector = () =>
  createSelector(
    [
      getSelectedDayFromStateSelector,
      ({ tracking }: WithTracking) => tracking.lastTimeTrackingDBModified,
      ({ foodItems }: WithFoodItems) => foodItems.timestamp,
    ],
    getDayCards,
  );

interface DailyOverviewProps {
  programType: string;
  presentTrackingScreen: () => void;
}

const Gap = () => <View style={styles.gap} />;

export function DailyOverview({ programType, presentTrackingScreen }: DailyOverviewProps) {
  const dispatch = useDispatch();
  // The function is passed without being called: useState runs it at the start and keeps the
  // selector. A selector made in each render would begin with an empty cache and read the cards
  // again every time.
  const [selectCards] = useState(dayCardsSelector);
  const cards = useSelector((state: WithOverviews & WithTracking & WithFoodItems) => selectCards(state));
  const selectedDay = useSelector(getSelectedDayFromStateSelector);
  const startTracking = useCallback(
    (card: DayCard) => {
      // The entries are dispatched before the screen is presented, so that it finds them in the
      // store. The empty state passes false with its unsaved default value, while true goes with
      // the entries of a card.
      const { entries, category } = getCardEdit(card);
      dispatch(initTrackingActionCreator(entries, true, category));
      presentTrackingScreen();
    },
    [dispatch, presentTrackingScreen],
  );
  // This return has to stay below the hooks, because React needs the same hooks in every render.
  if (cards.length === 0) {
    return <EmptyStateDailyOverview programType={programType} selectedDay={selectedDay} presentTrackingScreen={presentTrackingScreen} />;
  }
  // The id of a card's first entry is its key, so a card must hold at least one entry.
  return (
    <FlatList
      key={selectedDay.getTime()} // scrolls back to the top when the day changes
      data={cards}
      keyExtractor={({ trackingDataArray: [first] }) => first.realmIdString}
      renderItem={({ item }) => <DailyOverviewCell card={item} onPress={startTracking} />}
      ItemSeparatorComponent={Gap}
      initialNumToRender={5}
      style={{ backgroundColor: getTheme().colors.ice }}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { padding: 12, paddingBottom: 32 }, gap: { height: 12 } });
