import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type Drawing } from '../../../Images';
import { SafeAreaViewWithInsets, useSettling } from '../../../UI/layouts';
import { Text } from '../../../UI/text';

interface CheckPageProps {
  title: string;
  text: string;
  picture?: Drawing;
  titleColor?: string;
  children?: ReactNode;
  /** Stay in sight below what scrolls. */
  buttons: ReactNode;
}

/** One step of the check. */
export function CheckPage({ title, text, picture: Picture, titleColor, children, buttons }: CheckPageProps) {
  const { colors } = getTheme();
  const settling = useSettling();
  const centred = Picture && styles.centred;
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      <ScrollView contentContainerStyle={[styles.content, Picture && styles.middle]}>
        {Picture && <Picture width="100%" style={styles.picture} />}
        <Text type="header3" role="heading" aria-level={1} style={[centred, titleColor != null && { color: titleColor }]}>
          {title}
        </Text>
        <Text style={centred}>{text}</Text>
        {children}
      </ScrollView>
      <SafeAreaViewWithInsets edges={['bottom']} style={[styles.buttons, settling]}>
        {buttons}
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
  buttons: { paddingHorizontal: 16, paddingVertical: 12, gap: 8 },
});
