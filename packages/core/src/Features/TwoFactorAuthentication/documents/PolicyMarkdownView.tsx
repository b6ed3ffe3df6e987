/*
 * Lays a full page with scrolling markdown and a floating close button over the app. It holds no
 * state: the parent controls visibility, and both the close button and the layer's back action
 * only call `handleClose`.
 */
import { useTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Markdown } from '../../../Markdown';
import { RoundCloseButton } from '../../../UI/buttons';
import { useInsets } from '../../../UI/layouts';
import { Layer } from '../../../UI/modals';

interface PolicyMarkdownViewProps {
  content: string;
  isVisible: boolean;
  handleClose: () => void;
}

/** Shows a document in a layer on top of the whole app. */
export function PolicyMarkdownView({ content, isVisible, handleClose }: PolicyMarkdownViewProps) {
  const { theme, markdownStyles } = useTheme();
  // Absolute children ignore the page's padding, so the button adds the inset itself. With a top
  // inset of 40 it sits at 52, while the text starts at 40 + 56 = 96, below the button's upper
  // edge.
  const { top, bottom } = useInsets();
  const { colors, fonts, spacing } = theme;
  return (
    <Layer isVisible={isVisible} onBack={handleClose}>
      <View style={[styles.page, { backgroundColor: colors.white, paddingTop: top, paddingBottom: bottom }]}>
        <ScrollView contentContainerStyle={{ padding: spacing.sm, paddingTop: 56 }}>
          <Markdown styles={markdownStyles({ color: colors.dusk2, fontSize: 16, fontFamily: fonts.regular })}>{content}</Markdown>
        </ScrollView>
        <RoundCloseButton onPress={handleClose} style={[styles.close, { top: top + 12 }]} />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, close: { position: 'absolute', right: 16 } });
