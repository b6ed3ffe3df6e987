import { StyleSheet } from 'react-native';

import { useToggleFavouriteFoodItem } from '../../../Account';
import { HeartActive, HeartInactive } from '../../../Images/Articles';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';

interface FavoriteButtonProps {
  id: number;
  /** The name of the food. */
  name: string;
  isFavorite: boolean;
}

export function FavoriteButton({ id, name, isFavorite }: FavoriteButtonProps) {
  const formatMessage = useFormatMessage();
  const toggle = useToggleFavouriteFoodItem();
  const isPressed: object = { 'aria-pressed': isFavorite };
  return (
    <Button
      {...isPressed}
      testID={`favoriteFood_${id}`}
      accessibilityLabel={`${formatMessage({ id: 'articles.program.foodList.favorites' })}: ${name}`}
      onPress={() => toggle(id)}
      style={styles.button}
    >
      {isFavorite ? <HeartActive /> : <HeartInactive />}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { width: 48, height: 48 } });
