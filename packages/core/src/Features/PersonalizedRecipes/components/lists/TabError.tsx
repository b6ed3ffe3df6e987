import { ScrollView, StyleSheet } from 'react-native';

import { ErrorMessage } from '../ErrorMessage';

/** Replaces the list of one tab. It scrolls, because a small phone has too little room for it below the search field and the tabs. */
export function TabError({ retryLoad }: { retryLoad: () => void }) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <ErrorMessage retryLoad={retryLoad} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
