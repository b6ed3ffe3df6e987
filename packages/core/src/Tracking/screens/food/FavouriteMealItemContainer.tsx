import { mapRealmMealItemToMealItem, type Stored, useQuery } from '@kelvo/database';
import { getMealItemImageFullPath, getMealItemImageFullPathForReading } from '@kelvo/database/photos';
import { useDispatch } from 'react-redux';
import { FlatList } from 'react-native';

import { FavouritesEmptyState } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { showRecentlyUsedFoodActionCreator } from '../../trackingActions';
import { RecentlyUsedFavouriteComponentType } from '../../trackingTypes';
import { PANEL_HEIGHT, RecentlyUsedFavouriteFrameComponent } from '../panels/RecentlyUsedFavouriteFrameComponent';
import { FavouriteMealItemCell } from './FavouriteMealItemCell';
import { takeInPhoto } from './pickedPhotos';
import { useMeal } from './useMeal';

/** The meal gets a copy: its photo and that of the favourite go their own ways. On another device the file may be missing. */
async function photoFor({ imagePath }: Stored<'MealItem'>): Promise<string | undefined> {
  const shown = getMealItemImageFullPathForReading(imagePath);
  if (!imagePath || !shown.startsWith('file://')) {
    return shown || undefined;
  }
  return takeInPhoto(getMealItemImageFullPath(imagePath), 'copy').catch(() => undefined);
}

/** The user's favourite meals. A touch records one. */
export function FavouriteMealItemContainer({ onPressEdit }: { onPressEdit: (id: string) => void }) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { change } = useMeal();
  const favourites = useQuery('MealItem', 'isFavourite == true');
  const apply = async (favourite: Stored<'MealItem'>) => {
    const photo = await photoFor(favourite);
    const { name, foodItemSchemas, customFoodItems } = mapRealmMealItemToMealItem(favourite);
    change(() => ({ name: name ?? '', photo, foodItems: [...foodItemSchemas, ...customFoodItems] }));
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
            onPress={() => void apply(item)}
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
