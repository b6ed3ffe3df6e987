/*
 * Draws grey shapes in the same `PictureSheet` that holds loaded content, so the picture band and
 * the sheet don't move when the content replaces them.
 */
import { StyleSheet, View } from 'react-native';

import { PictureSheet } from './PictureSheet';
import { ShimmerPlaceholder } from '../ShimmerPlaceholder';
import { SUGGESTION_WIDTH } from './SuggestedRecipesList';

/** The loading placeholder of the ingredient screen. */
export const ContentPlaceholder = () => (
  <PictureSheet testID="ingredient_loading" picture={<ShimmerPlaceholder style={styles.picture} />}>
    <ShimmerPlaceholder style={styles.title} />
    <ShimmerPlaceholder style={styles.subtitle} />
    <View style={styles.row}>
      {[1, 2, 3].map((recipe) => (
        <ShimmerPlaceholder key={recipe} style={styles.recipe} />
      ))}
    </View>
  </PictureSheet>
);

/**
 * The recipe squares share `SUGGESTION_WIDTH` and the gap of 10 with the real suggestions. On a
 * screen 360 wide, the three take 3 × 90 + 2 × 10 = 290.
 */
const styles = StyleSheet.create({
  picture: { flex: 1 },
  title: { width: '60%', height: 24, marginVertical: 4, borderRadius: 8 },
  subtitle: { width: '80%', height: 16, marginTop: 12, marginBottom: 20, borderRadius: 8 },
  row: { flexDirection: 'row', gap: 10, overflow: 'hidden' },
  recipe: { width: SUGGESTION_WIDTH, height: SUGGESTION_WIDTH, borderRadius: 8 },
});
