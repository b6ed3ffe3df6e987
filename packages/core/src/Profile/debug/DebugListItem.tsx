/*
 * Draws one row of the debug menu as a button, whose onPress is left out by rows that only show a
 * value.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';

interface Props {
  text: string;
  onPress?: () => void;
  testID?: string;
}

export function DebugListItem({ text, onPress, testID }: Props) {
  const { colors } = getTheme();
  return (
    <Button testID={testID} onPress={onPress} style={[styles.row, { backgroundColor: colors.white, borderColor: colors.lightGrey }]}>
      <Text style={{ color: colors.darkGrey }}>{text}</Text>
    </Button>
  );
}

/**
 * Only a minimum height is set, so a long text can wrap and make its row taller.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', minHeight: 45, paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
});
