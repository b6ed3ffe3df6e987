import { AnimatedProgressBar } from '@kelvo/pralix';
import { APPBAR_HEIGHT, getTheme, HeaderTheme } from '@kelvo/theme';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { SafeAreaViewWithInsets, type SafeAreaViewWithInsetsProps } from '../../UI/layouts';

export interface ArticleHeaderProps extends Omit<SafeAreaViewWithInsetsProps, 'children' | 'style'> {
  onBackButtonPress?: () => void;
  onRightButtonPress?: () => void;
  /** Takes the place of the close button. */
  right?: ReactNode;
  /** 0 to 100 */
  progress?: number;
  theme?: keyof typeof HeaderTheme;
  showProgressBar?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Above the pages of an article: how far it has been read, and the ways out. */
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
      <View style={[styles.bar, ground, style]}>
        <View style={styles.side}>
          {onBackButtonPress && (
            <Button
              testID="articleBackButton"
              accessibilityLabel={formatMessage({ id: '_common.goBack' })}
              onPress={onBackButtonPress}
              style={styles.button}
            >
              <Icon name="back" color={colors.black} />
            </Button>
          )}
        </View>
        <View style={styles.centre}>
          {showProgressBar && (
            <AnimatedProgressBar
              percentage={progress || 0}
              accessibilityLabel={formatMessage({ id: 'articles.article.progress' })}
              style={styles.progress}
              background={[styles.line, { backgroundColor: colors.skeleton }]}
              foreground={[styles.line, { backgroundColor: colors.primary }]}
            />
          )}
        </View>
        <View style={[styles.side, styles.right]}>
          {right ??
            (onRightButtonPress && (
              <Button
                testID="articleCloseButton"
                accessibilityLabel={formatMessage({ id: '_common.close' })}
                onPress={onRightButtonPress}
                style={styles.button}
              >
                <Icon name="close" size={30} color={isDark ? colors.white : colors.black} />
              </Button>
            ))}
        </View>
      </View>
    </SafeAreaViewWithInsets>
  );
});

const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  button: { width: 48, height: 48 },
  centre: { flex: 3 },
  progress: { width: '100%', height: 2 },
  line: { height: 2, opacity: 1 },
});
