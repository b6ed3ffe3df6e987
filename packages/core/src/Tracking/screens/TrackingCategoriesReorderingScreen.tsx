/*
 * Shows the categories in a list whose order and switches are held in local state until "Done" is
 * pressed. Dragging replaces the whole list, and a switch replaces one element of it. "Done" first
 * writes the list to the database, then updates the store from the result: the selected category,
 * the selected type of both overviews and the time of the last change. Only then does the screen
 * ask to be closed.
 */
import { capitalize } from '@kelvo/app-config/texts';
import {
  getTrackingCategoryElementListFull,
  labelFromTrackingCategoryType,
  localDatabase,
  type TrackingCategoryElement,
  trackingTypesActiveOrdered,
} from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { type MessageId, useFormatMessage } from '../../Language';
import { typeWithChart, updateSelectedTrackingTypeActionCreator } from '../../Overviews';
import { Button } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { DragList } from '../components/reordering/DragList';
import { Row, ROW_HEIGHT } from '../components/reordering/Row';
import { TrackingReorderingExplanationView } from '../components/reordering/TrackingReorderingExplanationView';
import { useDatabaseWrite } from '../../UI/saving';
import { selectTrackingCategoryActionCreator, updateLastTimeTrackingCategoriesChangedActionCreator } from '../trackingActions';

interface TrackingCategoriesReorderingScreenProps {
  programType: string;
  /**
   * Called on cancel, when nothing has been written, and on "Done" only after the write has
   * succeeded.
   */
  handleTouchCloseButton: () => void;
}

/** Lets the user switch the journal's categories on and off and reorder them. Nothing is stored until they press "Done". */
export function TrackingCategoriesReorderingScreen({ programType, handleTouchCloseButton }: TrackingCategoriesReorderingScreenProps) {
  const { colors, fonts } = getTheme();
  const { top } = useInsets();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const write = useDatabaseWrite();
  // The function form reads the list only for the first render. Later renders keep the user's
  // unsaved changes instead of reading the stored order again.
  const [elements, setElements] = useState(() => getTrackingCategoryElementListFull(programType));

  const nameOf = ({ categoryType }: TrackingCategoryElement) => {
    const label = labelFromTrackingCategoryType(categoryType);
    // A category without a label shows its raw type, so the row still has a name.
    const name = label ? formatMessage(label) : categoryType;
    return capitalize(name);
  };
  const onPressDone = () => {
    const isStored = write(() => {
      // The place in the list becomes the stored position, starting at 0. Categories that are
      // switched off are written too and keep their place among the others.
      for (const [indexPosition, { categoryType, isActive }] of elements.entries()) {
        localDatabase.create('TrackingCategoryElement', { categoryType, isActive, indexPosition }, 'all');
      }
    });
    // After a failed write the screen stays open with the changes still in `elements`, so "Done"
    // can be pressed again. The store is left untouched and cannot run ahead of the database.
    if (!isStored) {
      return;
    }
    // Selects the first category that is switched on, in the new order. With all of them off,
    // `undefined` is passed.
    dispatch(selectTrackingCategoryActionCreator(elements.find(({ isActive }) => isActive)?.categoryType));
    for (const overview of ['weekly', 'monthly'] as const) {
      // This call is given the overview and the program, not `elements`, so it has to come after
      // the write to be able to reflect the new order.
      const [first] = trackingTypesActiveOrdered(overview, programType);
      dispatch(updateSelectedTrackingTypeActionCreator(typeWithChart(first), overview));
    }
    dispatch(updateLastTimeTrackingCategoriesChangedActionCreator());
    handleTouchCloseButton();
  };
  // Called as a plain function. Used as a component, it would be a new type on each render, and
  // React would mount the buttons anew.
  const barButton = (id: MessageId, onPress: () => void) => (
    <Button onPress={onPress} style={styles.barButton}>
      <Text style={{ color: colors.primaryDark, fontFamily: fonts.medium }}>{formatMessage({ id })}</Text>
    </Button>
  );
  return (
    <View style={[styles.screen, { backgroundColor: colors.ultraLightGrey, paddingTop: top }]}>
      <StatusBar backgroundColor={colors.ultraLightGrey} barStyle="dark-content" />
      <View style={styles.bar}>
        {barButton('_common.cancel', handleTouchCloseButton)}
        {barButton('_common.done', onPressDone)}
      </View>
      <Text style={[styles.instruction, { color: colors.darkGrey }]}>
        {formatMessage({ id: 'addtracking.categories.activateOrDeactivate' })}
      </Text>
      <TrackingReorderingExplanationView />
      <DragList
        items={elements}
        keyOf={({ categoryType }) => categoryType}
        labelOf={nameOf}
        rowHeight={ROW_HEIGHT}
        onReorder={setElements}
        renderRow={(element, row) => (
          <Row
            data={element}
            label={nameOf(element)}
            row={row}
            onSwitch={(isActive) => {
              // Finds the row by object identity and puts a copy in its place. The order and the
              // other elements stay the same, and the new array makes React render again.
              setElements(elements.map((other) => (other === element ? { ...element, isActive } : other)));
            }}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { height: 44, flexDirection: 'row', justifyContent: 'space-between' },
  barButton: { height: 44, paddingHorizontal: 16 },
  instruction: { textAlign: 'center', paddingHorizontal: 24, paddingTop: 12 },
});
