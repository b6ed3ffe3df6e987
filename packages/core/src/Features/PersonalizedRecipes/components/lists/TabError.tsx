import { ScrollView, StyleSheet } from 'react-native';

import { ErrorMessage } from '../ErrorMessage';

/** In place of one tab's list. Below the search and the tabs, a small phone has no room for all of it. */
export function TabError({ retryLoad }: { retryLoad: () => void }) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <ErrorMessage retryLoad={retryLoad} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
