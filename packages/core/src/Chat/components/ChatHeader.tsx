import { capitalize } from '@kelvo/app-config/texts';
import { APPBAR_HEIGHT, getTheme, HeaderTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { SafeAreaViewWithInsets, type SafeAreaViewWithInsetsProps } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { chatColors } from '../chatColors';

interface ChatHeaderProps extends Omit<SafeAreaViewWithInsetsProps, 'children' | 'edges' | 'style'> {
  onBackButtonPress?: () => void;
  title?: string;
  /** The name of the user's chat partner. Replaces `title`. */
  nutri?: string;
  theme?: keyof typeof HeaderTheme;
}

export function ChatHeader({ onBackButtonPress, title, nutri, theme = HeaderTheme.dark, ...rest }: ChatHeaderProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const [ground, ink] = theme === HeaderTheme.dark ? [colors.primary, chatColors.paper] : [chatColors.paper, chatColors.ink];
  const shown = nutri ? `${formatMessage({ id: 'chat.chatWith' })} ${capitalize(nutri)}` : title;
  return (
    <SafeAreaViewWithInsets {...rest} edges={['top']} style={{ backgroundColor: ground }}>
      <View style={styles.bar}>
        {onBackButtonPress && (
          <Button
            testID="back"
            accessibilityLabel={formatMessage({ id: '_common.goBack' })}
            onPress={onBackButtonPress}
            style={styles.button}
          >
            <Icon name="back" color={ink} />
          </Button>
        )}
        {Boolean(shown) && (
          <Text role="heading" aria-level={1} numberOfLines={1} style={[styles.title, { color: ink, fontFamily: fonts.medium }]}>
            {shown}
          </Text>
        )}
      </View>
    </SafeAreaViewWithInsets>
  );
}

const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, justifyContent: 'center' },
  button: { position: 'absolute', left: 4, width: 48, height: 48, zIndex: 1 },
  title: { fontSize: 18, textAlign: 'center', marginHorizontal: 56 },
});
