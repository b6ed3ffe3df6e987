import { AnimatedProgressBar } from '@kelvo/pralix';
import { getTheme, HeaderTheme } from '@kelvo/theme';
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { TopBar } from '../../../UI/headers';
import { SafeAreaViewWithInsets, type SafeAreaViewWithInsetsProps } from '../../../UI/layouts';
import { Text } from '../../../UI/text';

export interface HeaderProps extends Omit<SafeAreaViewWithInsetsProps, 'children' | 'edges' | 'style'> {
  onBackButtonPress?: () => void;
  onRightButtonPress?: () => void;
  /** Takes the place of the close button. */
  rightButton?: ReactNode;
  title?: string;
  theme?: keyof typeof HeaderTheme;
  showProgressBar?: boolean;
  /** 0 to 100 */
  progress?: number;
}

/** The header for screens that don't use the navigator's header. */
export const Header = memo(function Header({
  onBackButtonPress,
  onRightButtonPress,
  rightButton,
  title,
  theme = HeaderTheme.light,
  showProgressBar = true,
  progress = 0,
  ...rest
}: HeaderProps) {
  const { colors, fonts } = getTheme();
  const isDark = theme === HeaderTheme.dark;
  return (
    <SafeAreaViewWithInsets {...rest} edges={['top']} style={{ backgroundColor: isDark ? colors.primary : colors.white }}>
      <TopBar
        backID="headerBackButton"
        backColor={colors.primary}
        onBack={onBackButtonPress}
        closeID="headerCloseButton"
        closeColor={isDark ? colors.white : colors.black}
        onClose={onRightButtonPress}
        right={rightButton}
      >
        {Boolean(title) && (
          <Text role="heading" aria-level={1} numberOfLines={2} style={[styles.title, { color: colors.dusk, fontFamily: fonts.medium }]}>
            {title}
          </Text>
        )}
      </TopBar>
      {showProgressBar && (
        <AnimatedProgressBar
          percentage={progress}
          background={[styles.line, { backgroundColor: colors.skeleton }]}
          foreground={[styles.line, { backgroundColor: colors.primary }]}
        />
      )}
    </SafeAreaViewWithInsets>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: 17, lineHeight: 22, textAlign: 'center' },
  line: { height: 2, opacity: 1 },
});
