import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type MessageId, useFormatMessage } from '../../../Language';
import { type SearchHandle } from '../../../UI/search';
import { Button } from '../../../UI/buttons';
import { TextInput } from '../../../UI/forms';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import {
  dismissFoodItemSearchViewForFavouriteActionCreator,
  presentFoodItemSearchViewForFavouriteActionCreator,
} from '../../trackingActions';
import { type WithTracking } from '../../trackingTypes';
import { FullScreen } from '../../../UI/modals';
import { IngredientChips } from './IngredientChips';
import { MealPhoto, photoFrame } from './MealPhoto';
import { TrackingFoodSearchView } from './TrackingFoodSearchView';
import { useFavouriteMeal } from './useFavouriteMeal';
import { usePhotoPicker } from './usePhotoPicker';

interface AddFavouriteMealItemsViewProps {
  /** `null` for a new favourite. */
  activeMealItemId: string | null;
  dismiss: () => void;
}

export function AddFavouriteMealItemsView({ activeMealItemId, dismiss }: AddFavouriteMealItemsViewProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { draft, isEmpty, isStoring, change, store, remove } = useFavouriteMeal(activeMealItemId, dismiss);
  const isSearching = useSelector(({ tracking }: WithTracking) => tracking.foodItemSearchViewFavouriteVisible);
  const search = useRef<SearchHandle>(null);
  const closeSearch = () => {
    dispatch(dismissFoodItemSearchViewForFavouriteActionCreator());
  };
  useEffect(
    () => () => {
      dispatch(dismissFoodItemSearchViewForFavouriteActionCreator());
    },
    [dispatch],
  );
  const pickPhoto = usePhotoPicker((photo) => {
    change({ photo });
  });
  const text = (id: MessageId) => formatMessage({ id });
  const askToRemove = () => {
    alert(text('addtracking.food.areYouSureYouWantToDeleteThisFavouriteMeal?'), undefined, [
      { text: formatMessage({ id: '_common.no' }), style: 'cancel' },
      { text: formatMessage({ id: '_common.yes' }), onPress: remove },
    ]);
  };
  const isDisabled = isEmpty || isStoring;
  const mainColor = isDisabled ? colors.mediumGrey : colors.primaryDark;
  return (
    <>
      <Button
        testID="tracking.dismiss.button"
        accessibilityLabel={formatMessage({ id: '_common.close' })}
        onPress={dismiss}
        style={styles.close}
      >
        <Icon name="close" size={22} color={colors.darkGrey} />
      </Button>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <TextInput
          testID="favourite_meal_title"
          placeholder={text('addtracking.food.mealTitle')}
          placeholderTextColor={colors.grey}
          returnKeyType="done"
          value={draft.name}
          onChangeText={(name) => {
            change({ name });
          }}
          style={styles.title}
        />
        {draft.photo ? (
          <MealPhoto
            path={draft.photo}
            onRemove={() => {
              change({ photo: undefined });
            }}
          />
        ) : (
          <Button testID="favourite_meal_photo" onPress={pickPhoto} style={[styles.noPhoto, { backgroundColor: colors.ice }]}>
            <Icon name="camera" size={48} color={colors.mediumGrey} />
            <Text type="small" style={[styles.modify, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
              {text('addtracking.food.modify')}
            </Text>
          </Button>
        )}
        <IngredientChips
          foodItems={draft.foodItems}
          onAdd={() => {
            dispatch(presentFoodItemSearchViewForFavouriteActionCreator(draft.foodItems));
          }}
          onChange={(foodItems) => {
            change({ foodItems });
          }}
        />
        <View style={styles.end}>
          <Text type="small" style={[styles.centred, { color: colors.darkGrey }]}>
            {text('addtracking.food.theMorePreciseYouAre')}
          </Text>
          <Button
            testID="store_favourite_meal"
            disabled={isDisabled}
            loading={isStoring}
            onPress={() => void store()}
            style={[styles.main, { borderColor: mainColor }]}
          >
            <Text style={[styles.centred, styles.capitals, { color: mainColor, fontFamily: fonts.medium }]}>
              {text(activeMealItemId ? 'addtracking.food.updateFavouriteMeal' : 'addtracking.food.addDishToFavourites')}
            </Text>
          </Button>
          {activeMealItemId && (
            <Button testID="delete_favourite_meal" onPress={askToRemove} style={styles.delete}>
              <Text style={{ color: colors.primaryDark }}>{formatMessage({ id: '_common.delete.Normal' })}</Text>
            </Button>
          )}
        </View>
      </ScrollView>
      <FullScreen isVisible={isSearching} dismiss={closeSearch} label={text('addtracking.food.addIngredients')} field={search}>
        <TrackingFoodSearchView
          ref={search}
          foodItems={draft.foodItems}
          onSaveFromSearchView={(foodItems) => {
            change({ foodItems });
          }}
          dismiss={closeSearch}
        />
      </FullScreen>
    </>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', width: 52, height: 48 },
  page: { flexGrow: 1, gap: 16, paddingHorizontal: 18, paddingBottom: 24 },
  title: { height: 48, marginBottom: 0, borderWidth: 0, textAlign: 'center' },
  noPhoto: photoFrame,
  modify: { position: 'absolute', right: 12, bottom: 10 },
  end: { marginTop: 'auto', gap: 12 },
  centred: { textAlign: 'center' },
  capitals: { textTransform: 'uppercase' },
  main: { minHeight: 48, paddingVertical: 10, paddingHorizontal: 20, borderWidth: 2, borderRadius: 24 },
  delete: { minHeight: 48 },
});
