/*
 * Lets the user pick the category to edit, in a row that scrolls sideways. The selection and the
 * ticks come from the store, while the list of categories is read by a plain call during
 * rendering. A tap dispatches the selection and moves the tapped item towards the middle.
 */
import { isTrackingCategory, trackingCategoriesActiveOnlyOrdered } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useLayoutEffect, useRef } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { ReorderingIcon, TrackingIcon } from '../../../Images/Tracking';
import { SidewaysScrollView } from '../../../UI/lists';
import { selectTrackingCategoryActionCreator } from '../../trackingActions';
import { getDidTrackForCategoryDict } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { CategoryItem, ITEM_MARGIN } from './CategoryItem';

interface CategoryRowProps {
  programType: string;
  onPressReorderingIcon: () => void;
}

/** The active categories in the user's own order, and at the end a button to change them. */
export function CategoryRow({ programType, onPressReorderingIcon }: CategoryRowProps) {
  const { colors } = getTheme();
  const dispatch = useDispatch();
  const { width } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  // Compared entry by entry, so a new object with the same values doesn't render the row again.
  const isTracked = useSelector(({ tracking }: WithTracking) => getDidTrackForCategoryDict(tracking.unsavedTracking), shallowEqual);
  const selected = useSelector(({ tracking }: WithTracking) => tracking.selectedCategory);
  // Subscribing to this time also renders the row again after a change, and only then does the
  // call below return the new order.
  const categoriesChanged = useSelector(({ tracking }: WithTracking) => tracking.lastTimeTrackingCategoriesChanged);
  const categories = trackingCategoriesActiveOnlyOrdered(programType);

  // A width of 375 gives a circle of 55 and an icon of 30. Each item then takes 65, so the sixth
  // is cut off at the edge.
  const size = Math.round((width * 16) / 110);
  const iconSize = Math.round(size * 0.55);
  const first = categories[0]?.categoryType;
  // Runs before the first paint, so the row doesn't appear with an older selection. The key below
  // remounts only the scroll view, so a new order doesn't reset the selection.
  useLayoutEffect(() => {
    dispatch(selectTrackingCategoryActionCreator(first));
    // Only on mount: afterwards the user selects the category.
    // eslint-disable-next-line react/exhaustive-deps
  }, []);

  return (
    <SidewaysScrollView
      key={categoriesChanged.getTime()} // remounts the row after a change of the order, so that it is scrolled to the start
      ref={row}
      contentContainerStyle={{ alignItems: 'center', paddingHorizontal: ITEM_MARGIN }}
    >
      {categories.map(({ categoryType, icon }, index) => {
        const isSelected = categoryType === selected;
        return (
          <CategoryItem
            key={categoryType}
            name={categoryType}
            size={size}
            isSelected={isSelected}
            isTracked={isTrackingCategory(categoryType) && isTracked[categoryType]}
            onPress={() => {
              dispatch(selectTrackingCategoryActionCreator(categoryType));
              const place = size + 2 * ITEM_MARGIN;
              // Puts the item's centre at half the width. With items of 65 on a width of 375,
              // index 4 scrolls to 292.5 - 187.5 = 105, and index 0 would give -155, hence the
              // lower limit of 0.
              row.current?.scrollTo({ x: Math.max(0, (index + 0.5) * place - width / 2), animated: true });
            }}
          >
            <TrackingIcon name={icon} size={iconSize} color={isSelected ? colors.white : colors.black} />
          </CategoryItem>
        );
      })}
      <CategoryItem name="reordering" size={size} color={colors.primary} onPress={onPressReorderingIcon}>
        <ReorderingIcon width={iconSize} height={iconSize} color={colors.white} />
      </CategoryItem>
    </SidewaysScrollView>
  );
}
