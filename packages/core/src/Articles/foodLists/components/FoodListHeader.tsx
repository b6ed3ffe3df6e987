/*
 * Draws the bar above a food list, with a back button, a heart that switches the favourites on and
 * off, and a button for the filters. It keeps no state: `FoodListPage` passes the current mode and
 * the three callbacks. Those callbacks are stable there, which is what lets `memo` skip this bar
 * when only the search or the foods change.
 */
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { HeartActive, HeartInactive } from '../../../Images/Articles';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { TopBar } from '../../../UI/headers';
import { Icon } from '../../../UI/icons';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';

interface FoodListHeaderProps {
  /**
   * Selects the filled or the empty heart. A press only calls `toggleFavorites`, so the heart
   * changes when the owner passes the new value.
   */
  favoritesOpened: boolean;
  goBack: () => void;
  toggleFavorites: () => void;
  openFilters: () => void;
}

export const FoodListHeader = memo(function FoodListHeader({ favoritesOpened, goBack, toggleFavorites, openFilters }: FoodListHeaderProps) {
  const formatMessage = useFormatMessage();
  // The button's accessibility label is the same in both modes, so this attribute is what tells a
  // screen reader whether the favourites are shown.
  const isPressed: object = { 'aria-pressed': favoritesOpened };
  return (
    <SafeAreaViewWithInsets edges={['top']}>
      <TopBar
        backID="foodList_backButton"
        onBack={goBack}
        style={styles.bar}
        right={
          <>
            <Button
              {...isPressed}
              testID="foodList_favoritesButton"
              accessibilityLabel={formatMessage({ id: 'articles.program.foodList.favorites' })}
              onPress={toggleFavorites}
              style={styles.button}
            >
              {favoritesOpened ? <HeartActive /> : <HeartInactive />}
            </Button>
            <Button
              testID="foodList_filtersButton"
              accessibilityLabel={formatMessage({ id: 'articles.program.foodListFilters.personalDietaryRestrictions' })}
              onPress={openFilters}
              style={styles.button}
            >
              <Icon name="filter" color={getTheme().colors.dusk} />
            </Button>
          </>
        }
      />
    </SafeAreaViewWithInsets>
  );
});

/**
 * The fixed size gives the icons an equal touch area, whatever their own dimensions.
 */
const styles = StyleSheet.create({ bar: { paddingHorizontal: 4 }, button: { width: 48, height: 48 } });
