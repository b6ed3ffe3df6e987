import { getTheme } from '@kelvo/theme';
import { type ReactNode, useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type SvgProps } from 'react-native-svg';

import { Text } from '../text';

export interface ModalCardProps {
  svg: (props: SvgProps) => ReactNode;
  title: string;
  /** A string is centred. An element keeps its own style. */
  text: ReactNode;
  /** The buttons. */
  children?: ReactNode;
  isTall?: boolean;
  /** Colour of the title, border and glow. Only for warnings. */
  accent?: string;
  /** True if the card is inside a `Layer`. Then the layer has the role "dialog", not the card. */
  isInLayer?: boolean;
}

/** A card over the dimmed screen, which shows through. */
export function ModalCard({ svg: Picture, title, text, children, isTall = false, accent, isInLayer = false }: ModalCardProps) {
  const { colors, spacing } = getTheme();
  const titleId = useId();
  return (
    <View style={[styles.backdrop, { backgroundColor: colors.blackOpacity40 }]}>
      <View
        {...(!isInLayer && { role: 'dialog', 'aria-modal': true, 'aria-labelledby': titleId })}
        style={[
          styles.card,
          { backgroundColor: colors.white },
          isTall && styles.tall,
          accent != null && { borderWidth: 1, borderColor: accent, boxShadow: `0 0 24px ${accent}` },
        ]}
      >
        <ScrollView style={styles.scroll} contentContainerStyle={[styles.content, { padding: spacing.md }]}>
          <Picture width="100%" style={styles.picture} />
          <Text type="header4" nativeID={titleId} accessibilityRole="header" style={[styles.text, accent != null && { color: accent }]}>
            {title}
          </Text>
          {typeof text === 'string' ? <Text style={styles.text}>{text}</Text> : text}
        </ScrollView>
        <View style={{ paddingHorizontal: spacing.md, paddingBottom: spacing.md }}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 16 },
  card: { flexShrink: 1, borderRadius: 16, overflow: 'hidden' },
  tall: { minHeight: '50%' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12 },
  picture: { maxHeight: 176, alignSelf: 'center' },
  text: { textAlign: 'center' },
});
