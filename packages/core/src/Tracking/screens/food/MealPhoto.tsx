import { isWebAddress } from '@kelvo/database/photos';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { EncryptedImage } from '../../../UI/pictures';
import { MissingPhoto } from '../../components/MissingPhoto';

/** The photo in full width, with a button that removes it from the meal. */
export function MealPhoto({ path, onRemove }: { path: string; onRemove: () => void }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.frame, { backgroundColor: colors.ice }]}>
      <EncryptedImage
        encryptedPath={path}
        contentFit="cover"
        errorComponent={isWebAddress(path) ? undefined : <MissingPhoto />}
        style={styles.photo}
      />
      <Button
        testID="tracking.photo.remove.button"
        accessibilityLabel={formatMessage({ id: '_common.delete.Normal' })}
        onPress={onRemove}
        style={styles.remove}
      >
        <View style={[styles.circle, { backgroundColor: colors.blackOpacity60 }]}>
          <Icon name="close" size={18} color={colors.white} />
        </View>
      </Button>
    </View>
  );
}

/** Takes the full width, in the aspect ratio of the stored photos. */
export const photoFrame = { width: '100%', aspectRatio: 16 / 9, borderRadius: 10 } as const;

const styles = StyleSheet.create({
  frame: { ...photoFrame, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
  remove: { position: 'absolute', top: 0, right: 0, width: 52, height: 52 },
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
