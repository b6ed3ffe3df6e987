/*
 * Lists what is known about the running update, leaving out the lines whose value is missing.
 * Without the update service only the type line remains, and it reads Unavailable.
 */
import { updates } from '@kelvo/platform/updates';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../UI/text';

/** Shows whether the running code was bundled with the app or came as an update. */
export function UpdateDetails() {
  // The empty object makes every field undefined when there is no service. An update whose
  // isEmbedded flag is missing counts as bundled.
  const { id, isEmbedded = true, runtimeVersion, createdAt } = updates.available ? updates.current : {};
  const type = isEmbedded ? 'Bundled' : 'OTA (Pushed)';
  const lines = [
    `Update Type: ${updates.available ? type : 'Unavailable'}`,
    id && `Update ID: ${id}`,
    runtimeVersion && `Runtime Version: ${runtimeVersion}`,
    createdAt && `Created At: ${new Date(createdAt).toLocaleString()}`,
  ];
  return (
    <View testID="update_details" style={[styles.panel, { backgroundColor: getTheme().colors.greyBg }]}>
      <Text type="header4" accessibilityRole="header">
        Update Service
      </Text>
      {lines.filter(Boolean).map((line) => (
        <Text key={line}>{line}</Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { padding: 16, gap: 4 } });
