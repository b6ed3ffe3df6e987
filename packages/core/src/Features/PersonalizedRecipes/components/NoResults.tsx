/*
 * Shows a drawing above a centred text for an empty list; the caller supplies the text already
 * translated, because nothing is formatted here.
 */
import { StyleSheet, View } from 'react-native';

import { NoResults as NoResultsDrawing } from '../../../Images/Recipe';
import { Text } from '../../../UI/text';

export const NoResults = ({ text }: { text: string }) => (
  <View style={styles.column}>
    <NoResultsDrawing />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 50, paddingHorizontal: 24, gap: 16 },
  text: { textAlign: 'center' },
});
