import { hasRoomForPicture } from '@kelvo/app-config/constants';
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Drawing } from '../../../Images';
import { SafeAreaViewWithInsets, ScrollViewWithHint } from '../../../UI/layouts';
import { Loading } from '../../../UI/loading';
import { Text } from '../../../UI/text';

interface CheckPageProps {
  title: string;
  text: string;
  picture?: Drawing;
  titleColor?: string;
  isLoading?: boolean;
  /** The interactive content, such as checkboxes. */
  children?: ReactNode;
  /** The buttons stay visible below the scrolling content. */
  buttons: ReactNode;
}

/** Makes a page without interactive content focusable, so that the arrow keys scroll it. */
const byKeyboard: object = { tabIndex: 0 };

/** The layout of one step of the symptom check. */
export function CheckPage({ title, text, picture: Picture, titleColor, isLoading, children, buttons }: CheckPageProps) {
  const { colors } = getTheme();
  const way = useRef<View>(null);
  useTapPause(true, way); // otherwise a double tap on the previous step would skip this one
  const centred = Picture && styles.centred;
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      <ScrollViewWithHint {...(!children && byKeyboard)} contentContainerStyle={[styles.content, Picture && styles.middle]}>
        {/* On a small phone, the picture would push the urgent text out of view. */}
        {Picture && hasRoomForPicture() && <Picture width="100%" style={styles.picture} />}
        <Text type="header3" role="heading" aria-level={1} style={[centred, titleColor != null && { color: titleColor }]}>
          {title}
        </Text>
        <Text style={centred}>{text}</Text>
        {isLoading && <Loading color={colors.primary} />}
        {children}
      </ScrollViewWithHint>
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.bottom}>
        <View ref={way} style={styles.buttons}>
          {buttons}
        </View>
      </SafeAreaViewWithInsets>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: 16, gap: 12 },
  middle: { justifyContent: 'center' },
  centred: { textAlign: 'center' },
  picture: { maxHeight: 177, alignSelf: 'center' },
  bottom: { paddingHorizontal: 16, paddingVertical: 12 },
  buttons: { gap: 8 },
});
