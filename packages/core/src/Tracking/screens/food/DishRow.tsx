import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { TextInput } from '../../../UI/forms';
import { Icon } from '../../../UI/icons';
import { EncryptedImage } from '../../../UI/pictures';
import { testConstants } from '../../../UI/testIds';
import { useMeal } from './useMeal';
import { usePhotoPicker } from './usePhotoPicker';

/** The meal's photo, small, and its name. */
export function DishRow({ onPhotoPress }: { onPhotoPress: () => void }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { name, photo, change } = useMeal();
  const [isNaming, setNaming] = useState(false);
  const pickPhoto = usePhotoPicker((picked) => {
    change(() => ({ photo: picked }));
  });
  const camera = <Icon name="camera" size={32} color={colors.darkGrey} />;
  return (
    <View style={[styles.row, { backgroundColor: colors.ultraLightGrey, borderColor: isNaming ? colors.primary : colors.ultraLightGrey }]}>
      <Button
        testID="tracking.photo.button"
        accessibilityLabel={formatMessage({ id: photo ? 'addtracking.food.showPhoto' : 'imagePicker.dialog.selectPhoto' })}
        onPress={photo ? onPhotoPress : pickPhoto}
        style={styles.photo}
      >
        {photo ? <EncryptedImage encryptedPath={photo} errorComponent={camera} contentFit="cover" style={styles.thumbnail} /> : camera}
      </Button>
      <TextInput
        testID={testConstants.tracking.food.nameTextInputID}
        placeholder={formatMessage({ id: 'addtracking.food.whatDidYouEat' })}
        placeholderTextColor={colors.grey}
        returnKeyType="done"
        value={name}
        onChangeText={(text) => {
          change(() => ({ name: text }));
        }}
        onFocus={() => {
          setNaming(true);
        }}
        onBlur={() => {
          setNaming(false);
        }}
        style={styles.name}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderWidth: 2, borderRadius: 10, paddingHorizontal: 4 },
  photo: { width: 48, height: 56 },
  thumbnail: { width: 44, height: 44, borderRadius: 22 },
  name: {
    flex: 1,
    minWidth: 0,
    height: 56,
    marginBottom: 0,
    borderWidth: 0,
    paddingHorizontal: 10,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
