/*
 * Shows the favourite recipes in tabs below a menu with a search field. The screen owns the
 * selected tab and the search term. Both go to useFavorites, which supplies the tabs, while each
 * page is a FavoriteScene that receives its own tab index and the shared search term.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useFormatMessage } from '../../../Language';
import { PersonalizedRecipesScreenNames } from '../../../Routes';
import { TabView } from '../../../UI/pager';
import { FavoriteScene } from '../components/lists/FavoriteScene';
import { RecipePage } from '../components/RecipePage';
import { TopMenu } from '../components/lists/TopMenu';
import { useFavorites } from '../hooks/useFavorites';

/** The user's favourites. The recipe filters are not applied to them. */
export function FavoriteListScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  // A position in categoryRoutes, not the id of a category.
  const [categoryIndex, setCategoryIndex] = useState(0);
  // Kept outside the tabs, so the term survives a switch to another tab and applies there too.
  const [searchTerm, setSearchTerm] = useState('');
  // Only the titles are taken from here, as the scenes render the recipes.
  const { categoryRoutes } = useFavorites({ categoryIndex, searchTerm });
  return (
    <RecipePage testID="favorite_list_screen">
      <TopMenu
        title={formatMessage({ id: 'recipes.mainpage.title', defaultMessage: 'Favorites' })}
        placeholderText={formatMessage({ id: 'recipe.topBar.searchAllYourFavourite', defaultMessage: 'Search in favorites' })}
        searchTerm={searchTerm}
        onSearchTextChange={setSearchTerm}
        onBack={() => {
          navigation.goBack();
        }}
        onFilterButtonPress={() => {
          navigation.navigate(PersonalizedRecipesScreenNames.RecipeFilters);
        }}
      />
      <TabView
        titles={categoryRoutes.map(({ title }) => title)}
        selected={categoryIndex}
        onSelect={setCategoryIndex}
        renderPage={(tab) => <FavoriteScene categoryIndex={tab} searchTerm={searchTerm} />}
      />
    </RecipePage>
  );
}
