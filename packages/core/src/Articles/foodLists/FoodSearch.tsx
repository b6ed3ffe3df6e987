import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { Keyboard } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Search } from '../../UI/search';

interface FoodSearchProps {
  value: string;
  onSearch: (text: string) => void;
}

export const FoodSearch = memo(function FoodSearch({ value, onSearch }: FoodSearchProps) {
  const { white, ultraLightGrey } = getTheme().colors;
  return (
    <Search
      testID="foodList_search"
      placeholder={useFormatMessage()({ id: 'articles.progra.foodList.searchFoodItem' })}
      value={value}
      onChangeText={onSearch}
      clearIcon
      onClear={Keyboard.dismiss}
      lightTheme
      round
      containerStyle={{ backgroundColor: white, paddingHorizontal: 16 }}
      inputStyle={{ backgroundColor: ultraLightGrey }}
    />
  );
});
