import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { ActionModal } from '../../UI/modals';
import { Text } from '../../UI/text';
import { changeLanguage } from '../model/changeLanguage';

/** Offers the languages that the app can be used in. */
export function LanguageModal({ isVisible, onDismiss }: { isVisible: boolean; onDismiss: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  return (
    <ActionModal isVisible={isVisible} onDismiss={onDismiss}>
      <View style={styles.card}>
        <Button testID="language_de" style={[styles.choice, { borderColor: colors.lightGrey }]} onPress={() => void changeLanguage('de')}>
          <Text>Deutsch</Text>
        </Button>
        <Button testID="language_cancel" style={[styles.choice, { borderColor: colors.lightGrey }]} onPress={onDismiss}>
          <Text>{formatMessage({ id: '_common.cancel' })}</Text>
        </Button>
      </View>
    </ActionModal>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 16 },
  choice: { minHeight: 52, borderTopWidth: 1 },
});
