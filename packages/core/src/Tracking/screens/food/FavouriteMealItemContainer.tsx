import { type Stored, useQuery } from '@kelvo/database';
import { useDispatch } from 'react-redux';
import { FlatList } from 'react-native';

import { FavouritesEmptyState } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { showRecentlyUsedFoodActionCreator } from '../../trackingActions';
import { RecentlyUsedFavouriteComponentType } from '../../trackingTypes';
import { PANEL_HEIGHT, RecentlyUsedFavouriteFrameComponent } from '../panels/RecentlyUsedFavouriteFrameComponent';
import { FavouriteMealItemCell } from './FavouriteMealItemCell';
import { mealOfFavourite } from './useFavouriteMeal';
import { useMeal } from './useMeal';

/** The user's favourite meals. A tap copies one into the meal that is being recorded. */
export function FavouriteMealItemContainer({ onPressEdit }: { onPressEdit: (id: string) => void }) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { change } = useMeal();
  const favourites = useQuery('MealItem', 'isFavourite == true');
  /** Synchronous: otherwise a user who taps "Save" right afterwards would save a meal that is still empty. */
  const apply = (favourite: Stored<'MealItem'>) => {
    change(() => mealOfFavourite(favourite));
    dispatch(showRecentlyUsedFoodActionCreator());
  };
  return (
    <RecentlyUsedFavouriteFrameComponent
      componentType={RecentlyUsedFavouriteComponentType.FavouriteFood}
      headerTitle={formatMessage({ id: '_common.myFavourites' })}
      maxHeight={PANEL_HEIGHT}
      placeHolder={
        favourites.length === 0 && <FavouritesEmptyState width="100%" height={PANEL_HEIGHT} preserveAspectRatio="xMidYMid slice" />
      }
    >
      <FlatList
        data={favourites}
        keyExtractor={({ realmIdString }) => realmIdString}
        renderItem={({ item }) => (
          <FavouriteMealItemCell
            mealItem={item}
            onPress={() => {
              apply(item);
            }}
            onPressEdit={() => {
              onPressEdit(item.realmIdString);
            }}
          />
        )}
        initialNumToRender={5}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: 10 }}
      />
    </RecentlyUsedFavouriteFrameComponent>
  );
}
