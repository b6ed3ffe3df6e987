import { getTheme } from '@kelvo/theme';
import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Search } from '../../../UI/search';
import { useDebouncedText } from '../hooks/useDebouncedText';

export interface FoodSearchProps {
  /** Called when the user pauses or has emptied the field, so that the page doesn't re-render with every letter. */
  onSearch: (searchTerm: string) => void;
  onType?: (text: string) => void;
}

export function FoodSearch({ onSearch, onType }: FoodSearchProps) {
  const { white, ultraLightGrey } = getTheme().colors;
  const formatMessage = useFormatMessage();
  const [text, setText] = useState('');
  const searchTerm = useDebouncedText(text);
  const search = useEffectEvent(onSearch);
  useEffect(() => {
    // A transition, so that rendering the list doesn't block further typing.
    startTransition(() => {
      search(searchTerm);
    });
  }, [searchTerm]);
  return (
    <Search
      testID="foodList_search"
      placeholder={formatMessage({ id: 'articles.progra.foodList.searchFoodItem' })}
      value={text}
      onChangeText={(typed) => {
        setText(typed);
        onType?.(typed);
      }}
      clearIcon
      onClear={Keyboard.dismiss}
      lightTheme
      round
      containerStyle={{ backgroundColor: white, paddingHorizontal: 16 }}
      inputStyle={{ backgroundColor: ultraLightGrey }}
    />
  );
}
