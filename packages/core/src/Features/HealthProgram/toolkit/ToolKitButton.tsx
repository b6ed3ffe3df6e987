import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { type Drawing } from '../../../Images';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';

interface ToolKitButtonProps {
  image: Drawing;
  text: string;
  onPress: () => void;
  testID?: string;
}

export function ToolKitButton({ image: Image, text, ...rest }: ToolKitButtonProps) {
  const { colors, fonts } = getTheme();
  return (
    <Button {...rest} style={styles.button}>
      <Image aria-hidden width={64} height={64} />
      <Text type="small" style={[styles.label, { color: colors.dusk, fontFamily: fonts.medium }]}>
        {text}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, justifyContent: 'flex-start', gap: 4 },
  label: { textAlign: 'center' },
});
