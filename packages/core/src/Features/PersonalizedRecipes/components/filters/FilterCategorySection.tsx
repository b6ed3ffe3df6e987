/*
 * Shows one category of recipe filters as a header that opens to a slider for the preparation
 * time, or to checkboxes for the other categories. The selection lives in the parent: each change
 * builds a new copy of all filters and hands it to `updateFilters`, and the controls move when the
 * new `recipeFilters` come back. Only whether the section is open is kept here.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type RecipeFilterCategories, type RecipeFilterOption } from '../../../../Api';
import { type Drawing } from '../../../../Images';
import { AllergiesFilter, IntolerancesFilter, OtherFilter, PreparationTimeFilter } from '../../../../Images/Recipe';
import { type MessageDescriptor, useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';
import { countInForce, NoRestrictionPreparationTime, RecipeFilterType, timePosition, withTimePosition } from '../../model/recipeFilters';
import { FilterCheckbox } from './FilterCheckbox';
import { PreparationTimeSlider } from './PreparationTimeSlider';

/**
 * The keys are also the keys of `recipeFilters`, so they must not be translated; the user sees
 * `title`. The `Record` type makes a new filter type fail to compile until it has an entry here.
 */
const details: Record<RecipeFilterType, { title: MessageDescriptor; icon: Drawing }> = {
  'Preparation time': {
    title: { id: 'recipe.filtersScreen.preparationTime', defaultMessage: 'Preparation Time' },
    icon: PreparationTimeFilter,
  },
  Allergies: { title: { id: 'recipe.filtersScreen.allergies', defaultMessage: 'Allergic to' }, icon: AllergiesFilter },
  Intolerances: { title: { id: 'recipe.filtersScreen.intolerances', defaultMessage: 'Intolerances' }, icon: IntolerancesFilter },
  Others: { title: { id: 'recipe.filtersScreen.other', defaultMessage: 'Other' }, icon: OtherFilter },
};

interface FilterCategorySectionProps {
  type: RecipeFilterType;
  recipeFilters: RecipeFilterCategories;
  /**
   * Receives the filters of all categories, not only those of this one.
   */
  updateFilters: (filters: RecipeFilterCategories) => void;
}

/** A category of filters that the user can expand. */
export function FilterCategorySection({ type, recipeFilters, updateFilters }: FilterCategorySectionProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const [isOpen, setOpen] = useState(false);
  const { title, icon: Mark } = details[type];
  // A category that is absent from the filters is treated as one without options.
  const options = recipeFilters[type] ?? [];
  const numberOfFilters = countInForce(options);
  const isTime = type === RecipeFilterType.preparationTime;
  // Positions count from 1, as 0 means no restriction.
  const position = timePosition(options);
  // Position 2 shows the name of `options[1]`. Position 0 looks up `options[-1]`, which is
  // undefined, and so falls back to the text for no restriction.
  const subtitle = isTime
    ? (options[position - 1]?.name ?? formatMessage(NoRestrictionPreparationTime))
    : formatMessage({ id: 'recipe.filtersScreen.numberOfFiltersSelected' }, { numberOfFilters });
  // Replaces this category and keeps the others. It starts from the `recipeFilters` of the current
  // render, so the parent must pass the latest filters.
  const change = (changed: readonly RecipeFilterOption[]) => {
    updateFilters({ ...recipeFilters, [type]: changed });
  };
  // Typed as `object` so that the spread passes the attribute on without a check against the props
  // of `Button`.
  const expanded: object = { 'aria-expanded': isOpen };
  return (
    <View style={{ borderBottomWidth: 1, borderColor: colors.lightGrey }}>
      <Button
        {...expanded}
        testID={`recipe_filters_${type}`}
        onPress={() => {
          setOpen(!isOpen);
        }}
        style={styles.header}
      >
        <Mark />
        <View style={styles.texts}>
          <Text style={{ color: colors.black, fontFamily: fonts.medium }}>{formatMessage(title)}</Text>
          <Text type="small" style={{ color: numberOfFilters > 0 ? colors.black : colors.blackOpacity60 }}>
            {subtitle}
          </Text>
        </View>
        <View style={isOpen && styles.up}>
          <Icon name="chevronDown" size={20} color={colors.darkGrey} />
        </View>
      </Button>
      {isOpen && isTime && (
        <View style={styles.slider}>
          <PreparationTimeSlider
            label={formatMessage(title)}
            valueText={subtitle}
            value={position}
            maximumValue={options.length}
            updateValue={(next) => {
              // The slider runs from 0 to the number of options, so three options give four
              // positions. `withTimePosition` turns the chosen one back into a list of options.
              change(withTimePosition(options, next));
            }}
          />
        </View>
      )}
      {isOpen &&
        !isTime &&
        options.map(({ id, name, is_active, is_locked }) => (
          <FilterCheckbox
            key={id}
            title={name}
            isActive={is_active}
            isLocked={is_locked}
            onChange={(isActive) => {
              // Copies only the option with this id; the others keep their state, so several can
              // be active at once.
              change(options.map((option) => (option.id === id ? { ...option, is_active: isActive } : option)));
            }}
          />
        ))}
    </View>
  );
}

/**
 * The left padding of 50 is the same as in `FilterCheckbox`, so the slider and the checkboxes are
 * indented alike.
 */
const styles = StyleSheet.create({
  header: { minHeight: 72, flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  texts: { flex: 1, gap: 2 },
  up: { transform: [{ rotate: '180deg' }] },
  slider: { paddingLeft: 50, paddingRight: 16, paddingBottom: 12 },
});
