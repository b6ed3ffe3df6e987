import { AnimatedProgressBar } from '@kelvo/pralix';
import { getTheme, HeaderTheme } from '@kelvo/theme';
import { memo, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { TopBar } from '../../UI/headers';
import { SafeAreaViewWithInsets, type SafeAreaViewWithInsetsProps } from '../../UI/layouts';

export interface ArticleHeaderProps extends Omit<SafeAreaViewWithInsetsProps, 'children' | 'style'> {
  onBackButtonPress?: () => void;
  onRightButtonPress?: () => void;
  /** Replaces the close button. */
  right?: ReactNode;
  /** 0 to 100 */
  progress?: number;
  theme?: keyof typeof HeaderTheme;
  showProgressBar?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The header of an article: the reading progress, and the buttons to go back and to close the article. */
export const ArticleHeader = memo(function ArticleHeader({
  onBackButtonPress,
  onRightButtonPress,
  right,
  progress = 0,
  theme = HeaderTheme.light,
  showProgressBar = true,
  style,
  ...rest
}: ArticleHeaderProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const isDark = theme === HeaderTheme.dark;
  const ground = { backgroundColor: isDark ? colors.primary : colors.white };
  return (
    <SafeAreaViewWithInsets edges={['top']} {...rest} style={isDark && ground}>
      <TopBar
        backID="articleBackButton"
        onBack={onBackButtonPress}
        closeID="articleCloseButton"
        closeColor={isDark ? colors.white : colors.black}
        onClose={onRightButtonPress}
        right={right}
        style={[ground, style]}
      >
        {showProgressBar && (
          <AnimatedProgressBar
            percentage={progress || 0}
            accessibilityLabel={formatMessage({ id: 'articles.article.progress' })}
            style={styles.progress}
            background={[styles.line, { backgroundColor: colors.skeleton }]}
            foreground={[styles.line, { backgroundColor: colors.primary }]}
          />
        )}
      </TopBar>
    </SafeAreaViewWithInsets>
  );
});

const styles = StyleSheet.create({
  progress: { width: '100%', height: 2 },
  line: { height: 2, opacity: 1 },
});
