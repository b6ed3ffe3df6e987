/*
 * Puts a text field, optional content and two buttons on a layer over the screen. The value
 * belongs to the caller, which gets each change through onChangeText and acts on it in update.
 * Neither button closes the layer by itself: update has to do so if wanted, and cancelling or
 * going back calls close.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';

import { Button } from '../../UI/buttons';
import { type FormTextInputProps, TextInput } from '../../UI/forms';
import { Layer } from '../../UI/modals';
import { Text } from '../../UI/text';

/**
 * Limits the field to these four props, since the placeholder, label, style and ref are set here.
 */
interface Props extends Pick<FormTextInputProps, 'inputMode' | 'onChangeText' | 'testID' | 'value'> {
  isVisible: boolean;
  label: string;
  updateTitle: string;
  update: () => void;
  close: () => void;
  children?: ReactNode;
}

/** Asks for one value, over the darkened screen. */
export function DebugOverlay({ isVisible, label, updateTitle, update, close, children, ...field }: Props) {
  const { colors } = getTheme();
  // Lets the layer focus the field each time it reports that it is shown, not just when the
  // component mounts.
  const input = useRef<PlatformTextInput>(null);
  return (
    <Layer isVisible={isVisible} onBack={close} label={label} onShow={() => input.current?.focus()}>
      <View style={styles.page}>
        <TextInput {...field} ref={input} placeholder={label} accessibilityLabel={label} style={{ backgroundColor: colors.white }} />
        <View style={styles.content}>{children}</View>
        {[
          { title: updateTitle, onPress: update, testID: 'debug_update' },
          { title: 'Cancel', onPress: close, testID: 'debug_cancel' },
        ].map(({ title, ...button }) => (
          <Button key={title} {...button} style={[styles.button, { backgroundColor: colors.white }]}>
            <Text>{title}</Text>
          </Button>
        ))}
      </View>
    </Layer>
  );
}

/**
 * The content takes all the free height even when it is empty, which keeps the field at the top
 * and the buttons at the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, paddingTop: 72, gap: 8, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  content: { flex: 1, gap: 16 },
  button: { minHeight: 48, borderRadius: 6 },
});
