/*
 * Joins the button bar and the search field in a coloured band and owns the flag that tells
 * whether search is active. The applied term belongs to the parent, while the text being typed
 * belongs to `SearchBar` and is emptied through its handle.
 */
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRecipeListNavigation } from '../../hooks/useRecipeNavigation';
import { ButtonsBar } from './ButtonsBar';
import { SearchBar, type SearchBarHandle } from './SearchBar';

interface TopMenuProps {
  /** The search term that is currently applied. */
  searchTerm: string;
  placeholderText?: string;
  onSearchTextChange: (text: string) => void;
  onFilterButtonPress: () => void;
  onBack?: () => void;
  title?: string;
}

export function TopMenu({ searchTerm, placeholderText, onSearchTextChange, onFilterButtonPress, onBack, title }: TopMenuProps) {
  const { onFavoriteOpen } = useRecipeListNavigation();
  // Starts active if a term is already applied, so that a menu mounted with "soup" offers the
  // clear button.
  const [isSearchActive, setSearchActive] = useState(searchTerm !== '');
  const field = useRef<SearchBarHandle>(null);
  // `reset` also blurs the field, so `onBlur` may call this function again when no term is
  // applied; the second run only repeats the same values.
  const clear = () => {
    field.current?.reset();
    onSearchTextChange('');
    setSearchActive(false);
  };
  return (
    <View style={[styles.band, { backgroundColor: getTheme().colors.primary }]}>
      <ButtonsBar onFilterButtonPress={onFilterButtonPress} onFavouriteButtonPress={onFavoriteOpen} title={title} onBack={onBack} />
      <SearchBar
        ref={field}
        searchTerm={searchTerm}
        onSearchTextChange={onSearchTextChange}
        isSearchActive={isSearchActive}
        placeholderText={placeholderText}
        onClearInput={clear}
        onFocus={() => {
          setSearchActive(true);
        }}
        onBlur={() => {
          // Tests the applied term, not the typed text: without an applied term, unsubmitted text
          // is discarded when the focus leaves.
          if (searchTerm === '') {
            clear();
          }
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ band: { paddingHorizontal: 10, paddingBottom: 8 } });
