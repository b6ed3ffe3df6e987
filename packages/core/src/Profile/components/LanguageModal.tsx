/*
 * Shows a centred card of choices over a dimmed screen. The parent owns the visibility: going
 * back, pressing the backdrop and pressing the cancel button all call onDismiss. Choosing a
 * language calls changeLanguage instead and does not call onDismiss.
 */
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Backdrop, Layer } from '../../UI/modals';
import { Text } from '../../UI/text';
import { changeLanguage } from '../model/changeLanguage';

/** Offers the languages that users can choose, at present only German. */
export function LanguageModal({ isVisible, onDismiss }: { isVisible: boolean; onDismiss: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  // Shared by the language and the cancel button, so each has a line above it.
  const choice = [styles.choice, { borderColor: colors.lightGrey }];
  return (
    <Layer isVisible={isVisible} onBack={onDismiss} label={formatMessage({ id: 'profile.more.language' })}>
      <View style={styles.screen}>
        <Backdrop color="rgba(0, 0, 0, 0.5)" onPress={onDismiss} />
        <ScrollView style={[styles.card, { backgroundColor: colors.white }]}>
          <Button testID="language_de" style={choice} onPress={() => void changeLanguage('de')}>
            <Text>Deutsch</Text>
          </Button>
          <Button testID="language_cancel" style={choice} onPress={onDismiss}>
            <Text>{formatMessage({ id: '_common.cancel' })}</Text>
          </Button>
        </ScrollView>
      </View>
    </Layer>
  );
}

/**
 * A ScrollView grows to fill its parent by default. With flexGrow 0 the card is only as tall as
 * its buttons and stays in the middle, yet can still scroll when space is short.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { flexGrow: 0, width: '90%', paddingVertical: 16, borderRadius: 16 },
  choice: { minHeight: 52, borderTopWidth: 1 },
});
