import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeartActive, HeartInactive } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { SafeAreaViewWithInsets } from '../../UI/layouts';

interface FoodListHeaderProps {
  favoritesOpened: boolean;
  goBack: () => void;
  toggleFavorites: () => void;
  openFilters: () => void;
}

export const FoodListHeader = memo(function FoodListHeader({ favoritesOpened, goBack, toggleFavorites, openFilters }: FoodListHeaderProps) {
  const { black, dusk } = getTheme().colors;
  const formatMessage = useFormatMessage();
  const isPressed: object = { 'aria-pressed': favoritesOpened };
  return (
    <SafeAreaViewWithInsets edges={['top']}>
      <View style={styles.bar}>
        <Button
          testID="foodList_backButton"
          accessibilityLabel={formatMessage({ id: '_common.goBack' })}
          onPress={goBack}
          style={styles.button}
        >
          <Icon name="back" color={black} />
        </Button>
        <View style={styles.space} />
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
          <Icon name="filter" color={dusk} />
        </Button>
      </View>
    </SafeAreaViewWithInsets>
  );
});

const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  space: { flex: 1 },
  button: { width: 48, height: 48 },
});
