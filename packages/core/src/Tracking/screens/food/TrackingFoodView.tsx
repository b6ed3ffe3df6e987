import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { EditorPage } from '../../components/EditorPage';
import { isFavouriteComponentVisible } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { FullScreen } from '../../../UI/modals';
import { AddFavouriteMealItemsView } from './AddFavouriteMealItemsView';
import { DishRow } from './DishRow';
import { FavouriteMealItemContainer } from './FavouriteMealItemContainer';
import { IngredientChips } from './IngredientChips';
import { MealPhoto } from './MealPhoto';
import { discardPhoto } from './pickedPhotos';
import { RecentlyUsedFoodContainer } from './RecentlyUsedFoodContainer';
import { TrackingFoodSearchView } from './TrackingFoodSearchView';
import { useMeal } from './useMeal';

/** Records one meal: its photo, its name and its ingredients. */
export function TrackingFoodView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { photo, foodItems, didTrack, change } = useMeal();
  const offersFavourites = useSelector(({ tracking }: WithTracking) =>
    isFavouriteComponentVisible(didTrack, tracking.recentlyUsedFavouriteComponentsState),
  );
  const [isPhotoLarge, setPhotoLarge] = useState(false);
  const [isSearching, setSearching] = useState(false);
  // `id` is kept on closing, so that the page doesn't change its content while it slides away.
  const [favourite, setFavourite] = useState<{ isOpen: boolean; id: string | null }>({ isOpen: false, id: null });
  const openFavourite = (id: string | null) => {
    setFavourite({ isOpen: true, id });
  };
  const closeFavourite = () => {
    setFavourite(({ id }) => ({ isOpen: false, id }));
  };
  const closeSearch = () => {
    setSearching(false);
  };
  const closePhoto = () => {
    setPhotoLarge(false);
  };

  if (isPhotoLarge && photo) {
    return (
      <EditorPage category="foodCategory">
        <MealPhoto
          path={photo}
          onRemove={() => {
            change(() => ({ photo: undefined }));
            void discardPhoto(photo);
            closePhoto();
          }}
        />
        <Button testID="tracking.photo.save.button" onPress={closePhoto} style={styles.button}>
          <Text style={{ color: colors.primaryDark }}>{formatMessage({ id: '_common.done' })}</Text>
        </Button>
      </EditorPage>
    );
  }
  return (
    <EditorPage
      category="foodCategory"
      panel={offersFavourites ? <FavouriteMealItemContainer onPressEdit={openFavourite} /> : <RecentlyUsedFoodContainer />}
    >
      <DishRow
        onPhotoPress={() => {
          setPhotoLarge(true);
        }}
      />
      <IngredientChips
        foodItems={foodItems}
        onAdd={() => {
          setSearching(true);
        }}
        onChange={(left) => {
          change(() => ({ foodItems: left }));
        }}
      />
      <Button
        testID="add_to_favourites"
        disabled={!didTrack}
        onPress={() => {
          openFavourite(null);
        }}
        style={styles.button}
      >
        <Text type="small" style={[styles.capitals, { color: didTrack ? colors.primaryDark : colors.mediumGrey }]}>
          {formatMessage({ id: 'addtracking.food.addDishToFavourites' })}
        </Text>
      </Button>
      <FullScreen isVisible={isSearching} dismiss={closeSearch} label={formatMessage({ id: 'addtracking.food.addIngredients' })}>
        <TrackingFoodSearchView
          foodItems={foodItems}
          onSaveFromSearchView={(selection) => {
            change(() => ({ foodItems: selection }));
          }}
          dismiss={closeSearch}
        />
      </FullScreen>
      <FullScreen isVisible={favourite.isOpen} dismiss={closeFavourite} label={formatMessage({ id: '_common.myFavourites' })}>
        <AddFavouriteMealItemsView activeMealItemId={favourite.id} dismiss={closeFavourite} />
      </FullScreen>
    </EditorPage>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 48 },
  capitals: { textTransform: 'uppercase', textAlign: 'center' },
});
