/*
 * Shows two questions in one card, one after the other. The state `index` is 0 for the first and 1
 * for the second, and it selects the picture, texts, colours and dots as well as what the two
 * buttons do. The white button leads from the first question to the second and only there calls
 * `onDelete`; the filled one closes the card or, on the second question, goes back to the first.
 * The caller owns the visibility, so closing means calling `onDismiss` and waiting for the new
 * prop.
 */
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { TouchableKelvo } from '../buttons';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons';
import { Text } from '../text';
import { ActionModal } from './ActionModal';
import { DeleteProfilePicture, EmailDataPicture } from './illustrations';

export interface DeleteModalProps {
  isVisible: boolean;
  onDismiss: () => void;
  /**
   * Called only from the second question. The card stays open until the caller sets `isVisible` to
   * false.
   */
  onDelete: () => void;
}

/** Asks twice before an account is deleted. The safe answer is always the filled button. */
export function DeleteModal({ isVisible, onDismiss, onDelete }: DeleteModalProps) {
  const [index, setIndex] = useState(0);
  // A double tap must not answer both questions. False while the modal is closed: its unmounting must not block taps on the next page.
  useTapPause(isVisible && index);
  const { colors } = getTheme();
  const isLast = index === 1;
  // The hook runs on each render, whichever question is shown; only the choice from its result
  // depends on the state.
  const texts = useTexts()[isLast ? 'last' : 'first'];
  const toFirst = () => {
    setIndex(0);
  };
  // `ActionModal` draws its red rim for any `shadowColor` but undefined, so the first question
  // must pass undefined and not a neutral colour.
  return (
    <ActionModal
      isVisible={isVisible}
      shadowColor={isLast ? colors.carrotRed : undefined}
      onDismiss={() => {
        // The state outlives the hidden card. Without this reset, a tap on the backdrop during the
        // second question would make the next opening start there.
        toFirst();
        onDismiss();
      }}
    >
      <ScrollView>
        {isLast ? <DeleteProfilePicture /> : <EmailDataPicture />}
        <View style={styles.topBar}>
          <View style={styles.side}>
            {!isLast && (
              <Touchable hitSlop={12} accessibilityLabel={texts.keep} onPress={onDismiss}>
                <Icon name="back" color={colors.dusk2} />
              </Touchable>
            )}
          </View>
          <View style={styles.dots}>
            <View style={[styles.dot, { backgroundColor: isLast ? colors.inactiveDotColor : colors.primary }]} />
            <View style={[styles.dot, { backgroundColor: isLast ? colors.primary : colors.inactiveDotColor }]} />
          </View>
          <View style={styles.side} />
        </View>
        <View style={styles.content}>
          <Text type="header4" accessibilityRole="header" style={[styles.centred, { color: isLast ? colors.carrotRed : colors.dusk2 }]}>
            {texts.title}
          </Text>
          <Text style={[styles.centred, { color: colors.dusk2 }]}>{texts.body}</Text>
          <TouchableKelvo contentStyle={styles.button} onPress={isLast ? toFirst : onDismiss}>
            <Text style={{ color: colors.white }}>{texts.keep}</Text>
          </TouchableKelvo>
          <TouchableKelvo
            containerStyle={{ backgroundColor: colors.white }}
            contentStyle={styles.button}
            onPress={
              isLast
                ? onDelete
                : () => {
                    // Nothing is deleted yet: this only turns the same card to the second
                    // question.
                    setIndex(1);
                  }
            }
          >
            <Text style={{ color: isLast ? colors.carrotRed : colors.primary }}>{texts.goOn}</Text>
          </TouchableKelvo>
        </View>
      </ScrollView>
    </ActionModal>
  );
}

/**
 * Both questions have the same four keys, so the component picks a set once and needs no further
 * conditions for its texts. `keep` labels the filled button, and on the first question also the
 * back arrow; `goOn` labels the white one.
 */
function useTexts() {
  const { formatMessage } = useIntl();
  return {
    first: {
      title: formatMessage({ id: 'profile.accountDeletion.title', defaultMessage: 'Important note about your user data' }),
      body: formatMessage({ id: 'profile.accountDeletion.text' }),
      keep: formatMessage({ id: '_common.cancel', defaultMessage: 'Cancel' }),
      goOn: formatMessage({ id: 'profile.accountDeletion.confirm', defaultMessage: 'Understood & delete' }),
    },
    last: {
      title: formatMessage({ id: 'profile.more.delete.checkTitle', defaultMessage: 'Do you really want to delete your Kelvo profile?' }),
      body: formatMessage({ id: 'profile.more.delete.checkText' }),
      keep: formatMessage({ id: '_common.goBack', defaultMessage: 'Go Back' }),
      goOn: formatMessage({ id: '_common.delete.Normal', defaultMessage: 'Delete' }),
    },
  };
}

/**
 * The top bar lies over the picture and takes no room in the layout. Its two side boxes have the
 * same width, which keeps the dots in the middle even when the second question shows no arrow.
 */
const styles = StyleSheet.create({
  topBar: {
    position: 'absolute',
    top: 16,
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  side: { width: 24, height: 24 },
  dots: { flexDirection: 'row', gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 3.5 },
  content: { padding: 24, gap: 16 },
  centred: { textAlign: 'center' },
  button: { height: 56 },
});
