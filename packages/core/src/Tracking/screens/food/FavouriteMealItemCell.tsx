import { type Stored } from '@kelvo/database';
import { getMealItemImageFullPathForReading } from '@kelvo/database/photos';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { EncryptedImage } from '../../../UI/pictures';
import { Text } from '../../../UI/text';

interface FavouriteMealItemCellProps {
  mealItem: Stored<'MealItem'>;
  onPress: () => void;
  onPressEdit: () => void;
}

export function FavouriteMealItemCell({ mealItem, onPress, onPressEdit }: FavouriteMealItemCellProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { name, imagePath, foodItemSchemas, customFoodItems } = mealItem;
  const label = name || [...foodItemSchemas, ...customFoodItems].map((food) => food.name).join(', ');
  const camera = <Icon name="camera" color={colors.mediumGrey} />;
  return (
    <View style={styles.cell}>
      <Button testID="favourite_meal" onPress={onPress} style={styles.meal}>
        <View style={[styles.picture, { backgroundColor: colors.ice }]}>
          {imagePath ? (
            <EncryptedImage
              encryptedPath={getMealItemImageFullPathForReading(imagePath)}
              errorComponent={camera}
              contentFit="cover"
              style={styles.picture}
            />
          ) : (
            camera
          )}
        </View>
        <Text numberOfLines={1} style={[styles.name, { color: colors.darkGrey }]}>
          {label}
        </Text>
      </Button>
      <Button
        testID="tracking.edit.button"
        accessibilityLabel={`${formatMessage({ id: '_common.edit' })}: ${label}`}
        onPress={onPressEdit}
        style={styles.edit}
      >
        <Icon name="edit" color={colors.grey} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { height: 50, flexDirection: 'row', paddingLeft: 16, paddingRight: 4 },
  meal: { flex: 1, flexDirection: 'row', gap: 12 },
  picture: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1 },
  edit: { width: 48 },
});
