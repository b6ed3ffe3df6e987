/*
 * Renders one carousel for each child of the selected category, followed by a heading with the
 * category's name. The three loading props are not read here: they pass unchanged to each
 * carousel, which reports back through `onDataLoaded`. A category without children gets only the
 * heading.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Text } from '../../../../UI/text';
import { type CategoryWithChildren } from '../../hooks/useCategories';
import { SubcategoryRecipes, type SubcategoryRecipesProps } from './SubcategoryRecipes';

/**
 * Takes the loading props from the carousel's own type, so that a change of their types there
 * applies here as well.
 */
interface RecipeCategorySectionsProps extends Pick<SubcategoryRecipesProps, 'isLoadingData' | 'subcategoryLoadingStates' | 'onDataLoaded'> {
  selectedParentCategory: CategoryWithChildren;
}

/** A carousel for each subcategory, and the title of the list with all recipes of the category. */
export function RecipeCategorySections({ selectedParentCategory: { name, children }, ...loading }: RecipeCategorySectionsProps) {
  const formatMessage = useFormatMessage();
  return (
    <>
      {children.map((subcategory) => (
        <SubcategoryRecipes key={subcategory.id} subcategoryId={subcategory.id} subcategoryName={subcategory.name} {...loading} />
      ))}
      <Text accessibilityRole="header" style={[styles.title, { fontFamily: getTheme().fonts.semibold }]}>
        {formatMessage({ id: 'recipe.mainpage.category.allrecipes', defaultMessage: 'All {category} recipes' }, { category: name })}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 12 } });
