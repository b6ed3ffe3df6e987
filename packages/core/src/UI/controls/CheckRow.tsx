import { getTheme } from '@kelvo/theme';
import { type ReactNode, useId } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ColorText } from '../markup';
import { CheckBox, type CheckBoxProps } from './CheckBox';

export interface CheckRowProps extends Omit<CheckBoxProps, 'textID'> {
  /** May hold text markup. */
  text: string;
  /** Font of the text. Defaults to the regular font. */
  font?: string;
  /** A smaller line below the text. May hold text markup, too. */
  note?: string;
  linkEvents?: (() => void)[];
  /** Makes taps on the text do nothing. For consents, which only a tap on the box itself may give. */
  isTextSilent?: boolean;
  children?: ReactNode;
}

/** A check box with its text. */
export function CheckRow({ text, font, note, linkEvents, isTextSilent = false, children, ...box }: CheckRowProps) {
  const { colors, fonts, spacing } = getTheme();
  const textID = useId();
  const body = { fontFamily: fonts.regular, fontSize: 14, lineHeight: 22, letterSpacing: 0 };
  return (
    <View style={[styles.row, { gap: spacing.sm }, box.disabled && styles.faded]}>
      <CheckBox {...box} textID={textID} />
      <Pressable
        nativeID={textID}
        tabIndex={-1} // not focusable: the box is the control, the text only enlarges its touch area
        disabled={box.disabled}
        style={[styles.text, isTextSilent && styles.silent]}
        onPress={() => {
          if (!isTextSilent) {
            box.onValueChange(!box.value);
          }
        }}
      >
        <ColorText
          regularTextStyle={{ ...body, fontFamily: font ?? body.fontFamily, color: colors.black }}
          linkTextStyle={{ color: colors.sea, fontFamily: fonts.semibold, textDecorationLine: 'underline' }}
          linkEvents={linkEvents}
        >
          {text}
        </ColorText>
        {Boolean(note) && (
          <ColorText regularTextStyle={{ ...body, fontSize: 12, lineHeight: 18 }} regularColor={colors.darkGrey}>
            {note}
          </ColorText>
        )}
        {children}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 12 },
  faded: { opacity: 0.2 },
  text: { flex: 1, justifyContent: 'center', minHeight: 24 },
  silent: { cursor: 'auto' },
});
