import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { FavouriteOff, FavouriteOn } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';

interface FavoriteButtonProps {
  /** The name of the recipe. */
  name: string;
  isFavorite: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Has no state of its own: the heart shows what the server has saved. */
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
  // The padding keeps the heart 10 px away from the edges and enlarges the touch area.
  button: { position: 'absolute', right: 0, bottom: 0, padding: 10 },
});
