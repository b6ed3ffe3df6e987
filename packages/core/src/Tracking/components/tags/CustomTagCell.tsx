/*
 * Shows one of the user's tags as a row with its name and, in edit mode, a button to delete it. It
 * holds no state: the parent decides about the mode and performs the deletion.
 */
import { type CustomTag } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';

interface CustomTagCellProps {
  tag: CustomTag;
  isEditionMode: boolean;
  onDeleteButtonPress: () => void;
}

/**
 * The button's label contains the tag's name, since a screen reader would otherwise announce the
 * same words for every row.
 */
export function CustomTagCell({ tag, isEditionMode, onDeleteButtonPress }: CustomTagCellProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.row, { borderBottomColor: colors.offWhite }]}>
      <Text style={styles.name}>{tag.name}</Text>
      {isEditionMode && (
        <Button
          accessibilityLabel={`${formatMessage({ id: '_common.delete.Normal' })}: ${tag.name}`}
          onPress={onDeleteButtonPress}
          style={styles.remove}
        >
          <Icon name="wrong" size={24} color={colors.carrotRed} />
        </Button>
      )}
    </View>
  );
}

/**
 * The name takes all the remaining width, which pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginLeft: 16, borderBottomWidth: 1 },
  name: { flex: 1 },
  remove: { width: 56, height: 48 },
});
