/*
 * Shows a text field that keeps the typed text in its own state and hands it to the parent only on
 * submit. The parent owns `isSearchActive`, which decides the colours, the placeholder and whether
 * the clear button exists. Clearing takes a round trip: the button only calls `onClearInput`, and
 * the parent empties the field by calling `reset` on the handle.
 */
import { getTheme } from '@kelvo/theme';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, type TextStyle, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { TextInput } from '../../../../UI/forms';
import { Icon } from '../../../../UI/icons';

export interface SearchBarHandle {
  /** Empties the field and takes the focus away. */
  reset: () => void;
}

interface SearchBarProps {
  ref: Ref<SearchBarHandle>;
  /** The initial text of the field. */
  searchTerm: string;
  /**
   * Gets the submitted text without surrounding spaces: " soup " arrives as "soup", and a field
   * with nothing but spaces gives an empty string.
   */
  onSearchTextChange: (text: string) => void;
  isSearchActive: boolean;
  placeholderText?: string;
  onClearInput: () => void;
  onFocus: () => void;
  onBlur: () => void;
}

/** Searches when the user submits the text, not while they are typing. */
export function SearchBar({
  ref,
  searchTerm,
  onSearchTextChange,
  isSearchActive,
  placeholderText,
  onClearInput,
  onFocus,
  onBlur,
}: SearchBarProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  // `useState` reads `searchTerm` on the first render only, so a later change of the prop does not
  // alter the field. This is why the parent needs `reset`.
  const [text, setText] = useState(searchTerm);
  const field = useRef<PlatformTextInput>(null);
  // The parent's ref receives this small handle, not the native field, which stays private to the
  // component.
  useImperativeHandle(ref, () => ({
    reset: () => {
      setText('');
      field.current?.blur();
    },
  }));
  const placeholder = placeholderText ?? formatMessage({ id: 'recipe.topBar.searchAllRecipes', defaultMessage: 'Search all recipes' });
  return (
    <View>
      <TextInput
        ref={field}
        testID="recipesSearchBar"
        accessibilityLabel={placeholder}
        placeholder={isSearchActive ? '' : placeholder}
        placeholderTextColor="rgba(255, 255, 255, 0.7)"
        autoCapitalize="none"
        returnKeyType="search"
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => {
          onSearchTextChange(text.trim());
        }}
        onFocus={onFocus}
        onBlur={onBlur}
        style={[
          styles.field,
          fading as TextStyle,
          isSearchActive ? { backgroundColor: colors.white, color: colors.black } : styles.resting,
        ]}
      />
      {isSearchActive && (
        <Button accessibilityLabel={formatMessage({ id: '_common.clearText' })} onPress={onClearInput} style={styles.clear}>
          <Icon name="close" size={16} color={colors.grey} />
        </Button>
      )}
    </View>
  );
}

/**
 * Fades the background for 300 ms when `isSearchActive` changes it, where CSS transitions are
 * supported. The `object` type and the cast at its use let these properties into the style array.
 */
const fading: object = { transitionProperty: 'background-color', transitionDuration: '300ms' };

/**
 * The `paddingRight` of 44 equals the width of `clear`, which lies over the right end of the
 * field, so long text does not run under the button.
 */
const styles = StyleSheet.create({
  field: { height: 44, marginBottom: 0, paddingVertical: 0, paddingLeft: 12, paddingRight: 44, borderWidth: 0, borderRadius: 6 },
  resting: { backgroundColor: 'rgba(255, 255, 255, 0.2)', color: '#fff' },
  clear: { position: 'absolute', right: 0, width: 44, height: 44 },
});
