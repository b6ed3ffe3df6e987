import { ScrollView, StyleSheet } from 'react-native';

import { NoResults } from '../../Images/Recipe';
import { Text } from '../../UI/text';

export const EmptyStateView = ({ title }: { title: string }) => (
  <ScrollView contentContainerStyle={styles.page}>
    <NoResults style={styles.picture} />
    <Text style={styles.title}>{title}</Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', padding: 24, gap: 16 },
  picture: { maxWidth: '100%' },
  title: { textAlign: 'center' },
});
