/*
 * Lets the user edit the recipe filters and save them. The edits are kept by the useRecipeFilters
 * hook, while this screen tracks whether a save is running or has succeeded. A failed save shows a
 * toast and leaves the editor open, whereas a successful one replaces the editor with a
 * confirmation. The confirmation waits a moment and then moves on to the recipe list.
 */
import { getTheme } from '@kelvo/theme';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../../Routes';
import { Button } from '../../../UI/buttons';
import { BaseAnimationCheck, LottieAnimation } from '../../../UI/overlays';
import { Text } from '../../../UI/text';
import { useToast } from '../../../UI/toasts';
import { ErrorMessage } from '../components/ErrorMessage';
import { FilterCategorySection } from '../components/filters/FilterCategorySection';
import { Loader } from '../components/Loader';
import { RecipePage } from '../components/RecipePage';
import { useRecipeFilters } from '../hooks/useRecipeFilters';
import { filterTypes, getNumberOfActiveFilters } from '../model/recipeFilters';

/**
 * How long the confirmation has to stay in focus without a break before the recipe list opens.
 */
const CONFIRMATION_MS = 2500;
/**
 * Takes the place of updateFilters during a save. Being defined outside the component, it is the
 * same function on each render.
 */
const ignored = () => undefined;

export function RecipeFiltersScreen() {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const navigation = useNavigation();
  const { filters, retryFilters, updateFilters, saveFilters } = useRecipeFilters();
  const [isSaving, setSaving] = useState(false);
  const [isSaved, setSaved] = useState(false);
  // Returns after all the hooks of this component have been called, because React needs the same
  // hooks in the same order on each render. A new hook has to go above this line.
  if (isSaved) {
    return <Saved />;
  }

  const save = async () => {
    // Set before the request starts, so that both buttons are disabled while it runs. This
    // prevents a second save and keeps the user from cancelling halfway.
    setSaving(true);
    try {
      // A failure has to reject this promise. Otherwise the next line would show the confirmation
      // for filters that were not saved.
      await saveFilters();
      setSaved(true);
    } catch {
      toast.error({
        title: formatMessage({ id: '_common.error', defaultMessage: 'Error' }),
        message: formatMessage({
          id: 'recipe.filterScreen.save.error',
          defaultMessage: "Saving didn't work. Please check your filters.",
        }),
      });
    } finally {
      // Runs after success and failure alike. After a failure it enables the buttons and the
      // filter sections again, so the user can correct the filters and save once more.
      setSaving(false);
    }
  };
  // A plain function that returns an element, not a component. A component defined in here would
  // be a new type on each render, and React would then remount the buttons every time.
  const button = (testID: string, text: string, onPress: () => void) => (
    <Button testID={testID} disabled={isSaving} onPress={onPress} style={[styles.button, isSaving && styles.faded]}>
      <Text type="small" style={{ color: colors.white, fontFamily: fonts.medium }}>
        {text.toUpperCase()}
      </Text>
    </Button>
  );
  const numberOfFilters = getNumberOfActiveFilters(filters);
  // The body has three states: the filters if they are there, otherwise an error if a retry is
  // offered, otherwise the loader. Available filters win over a retry, so a failed refetch doesn't
  // hide them. Without filters there is nothing to save, and an empty view with the style of the
  // button keeps the title in its place.
  return (
    <RecipePage testID="recipe_filters_screen">
      <View style={[styles.header, { backgroundColor: colors.primary }]}>
        {button('recipeFilters_cancel', formatMessage({ id: '_common.cancel', defaultMessage: 'Cancel' }), () => {
          // Leaves without calling saveFilters.
          navigation.goBack();
        })}
        <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, { color: colors.white, fontFamily: fonts.semibold }]}>
          {formatMessage({ id: 'recipe.filtersScreen.title', defaultMessage: 'Recipe Filters' })}
        </Text>
        {filters ? (
          button('recipeFilters_save', formatMessage({ id: '_common.save', defaultMessage: 'Save' }), () => void save())
        ) : (
          <View style={styles.button} />
        )}
      </View>
      {filters ? (
        <>
          <View style={[styles.count, { backgroundColor: colors.primary }]}>
            <View style={[styles.bubble, { backgroundColor: colors.white }]}>
              <Text testID="recipe_filters_count" style={{ color: colors.primary, fontFamily: fonts.semibold }}>
                {numberOfFilters}
              </Text>
            </View>
            <Text style={{ color: colors.white }}>
              {formatMessage({ id: 'recipe.filtersScreen.activeFilters' }, { numberOfFilters }).trim()}
            </Text>
          </View>
          <ScrollView>
            {filterTypes.map((type) => (
              // Changes made while saving would not be saved, so they are ignored.
              <FilterCategorySection key={type} type={type} recipeFilters={filters} updateFilters={isSaving ? ignored : updateFilters} />
            ))}
          </ScrollView>
        </>
      ) : retryFilters ? (
        <ErrorMessage retryLoad={retryFilters} />
      ) : (
        <Loader />
      )}
    </RecipePage>
  );
}

/** A confirmation that is shown while the lists are refetched. Then it opens the recipe list, even if the user came from the favourites. */
function Saved() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  // The initialiser function runs on the first render alone, so later renders pass the same
  // animation object to the player.
  const [animation] = useState(() => BaseAnimationCheck({ primaryColor: getTheme().colors.primary }));
  // An effect event sees the navigation object of the latest render without being a dependency of
  // the effect. The timer is therefore not restarted by ordinary rerenders.
  const leave = useEffectEvent(() => {
    // Pop makes the inner stack return to a recipe list that is already open instead of adding a
    // second one on top, which also removes this screen from it.
    const list = { screen: PersonalizedRecipesScreenNames.RecipeList, pop: true };
    navigation.navigate(ScreenNames.TabNavigator, { screen: PersonalizedRecipesScreenNames.RecipeStack, params: list }, { pop: true });
  });
  // Waits while another page is open: a notification may have opened the journal's editor, which would be closed with its entry.
  const isFocused = useIsFocused();
  // Losing focus clears the timer, and regaining it starts a full new one. If another page opens
  // after 1000 ms, the remaining 1500 ms are dropped, and the user sees the confirmation for
  // another 2500 ms after returning. The cleanup also stops the timer on unmount, and clearing an
  // undefined timer does nothing.
  useEffect(() => {
    const timer = isFocused ? setTimeout(leave, CONFIRMATION_MS) : undefined;
    return () => {
      clearTimeout(timer);
    };
  }, [isFocused]);
  return (
    <View role="status" style={[styles.saved, { backgroundColor: getTheme().colors.white }]}>
      <LottieAnimation loop={false} source={animation} style={styles.check} />
      <Text>{formatMessage({ id: '_common.loading...', defaultMessage: 'Loading...' })}</Text>
    </View>
  );
}

/**
 * The title takes the space between two slots of at least 92 each. The bubble's radius is half its
 * height, so it is a circle at its minimum width of 32 and grows into a pill for longer numbers.
 */
const styles = StyleSheet.create({
  header: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 92, minHeight: 48, paddingHorizontal: 12 },
  faded: { opacity: 0.5 },
  title: { flex: 1, textAlign: 'center' },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 16 },
  bubble: { minWidth: 32, height: 32, borderRadius: 16, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  saved: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  check: { width: 80, height: 80 },
});
