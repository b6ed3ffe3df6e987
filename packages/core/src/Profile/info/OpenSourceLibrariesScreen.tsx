import { getConfig } from '@kelvo/app-config';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { type License, LicensesListItem } from './LicensesListItem';

/** The third-party packages in the app, and their licences. */
export function OpenSourceLibrariesScreen() {
  const [licenses] = useState(() => Object.values(getConfig<Record<string, License>>('licenses', {})));
  return (
    <FlatList
      testID="licenses_list"
      data={licenses}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <LicensesListItem {...item} />}
      style={{ backgroundColor: getTheme().colors.greyBg }}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { padding: 12, gap: 8 } });
