import { AnimatedProgressBar } from '@kelvo/pralix';
import { APPBAR_HEIGHT, getTheme, HeaderTheme } from '@kelvo/theme';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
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

/** Above pages that draw their header themselves. */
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
  const formatMessage = useFormatMessage();
  const isDark = theme === HeaderTheme.dark;
  return (
    <SafeAreaViewWithInsets {...rest} edges={['top']} style={{ backgroundColor: isDark ? colors.primary : colors.white }}>
      <View style={styles.bar}>
        <View style={styles.side}>
          {onBackButtonPress && (
            <Button
              testID="headerBackButton"
              accessibilityLabel={formatMessage({ id: '_common.goBack' })}
              onPress={onBackButtonPress}
              style={styles.button}
            >
              <Icon name="back" color={colors.primary} />
            </Button>
          )}
        </View>
        <View style={styles.middle}>
          {Boolean(title) && (
            <Text role="heading" aria-level={1} numberOfLines={2} style={[styles.title, { color: colors.dusk, fontFamily: fonts.medium }]}>
              {title}
            </Text>
          )}
        </View>
        <View style={[styles.side, styles.right]}>
          {rightButton ??
            (onRightButtonPress && (
              <Button
                testID="headerCloseButton"
                accessibilityLabel={formatMessage({ id: '_common.close' })}
                onPress={onRightButtonPress}
                style={styles.button}
              >
                <Icon name="close" size={30} color={isDark ? colors.white : colors.black} />
              </Button>
            ))}
        </View>
      </View>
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
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  button: { width: 48, height: 48 },
  middle: { flex: 3 },
  title: { fontSize: 17, lineHeight: 22, textAlign: 'center' },
  line: { height: 2, opacity: 1 },
});
