import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { FavouriteOff, FavouriteOn } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';

interface FavoriteButtonProps {
  /** Of the recipe. */
  name: string;
  isFavorite: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Keeps no state of its own: the heart is as the server has it. */
export function FavoriteButton({ name, isFavorite, onPress, style }: FavoriteButtonProps) {
  const formatMessage = useFormatMessage();
  const Heart = isFavorite ? FavouriteOn : FavouriteOff;
  return (
    <Pressable
      role="button"
      aria-pressed={isFavorite}
      accessibilityLabel={`${formatMessage({ id: 'articles.program.foodList.favorites' })}: ${name}`}
      testID="favoriteButton"
      onPress={onPress}
      style={[styles.button, style]}
    >
      <Heart />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The drawing stands 10 from the edges; a finger gets more.
  button: { position: 'absolute', right: 0, bottom: 0, padding: 10 },
});
