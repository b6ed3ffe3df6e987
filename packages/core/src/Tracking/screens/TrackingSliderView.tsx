import { type TrackingCategory, trackingTypesFrom } from '@kelvo/database';
import { StyleSheet, View } from 'react-native';

import { EditorPage } from '../components/EditorPage';
import { TrackingSliderComponent } from '../components/sliders/TrackingSliderComponent';
import { TagsComponent } from '../components/tags/TagsComponent';

/** Every type of the category has a slider, and tags that say more about the answer. */
export function TrackingSliderView({ category }: { category: TrackingCategory }) {
  return (
    <EditorPage category={category}>
      <View style={styles.sliders}>
        {trackingTypesFrom(category).map((type) => (
          <View key={type}>
            <TrackingSliderComponent trackingType={type} />
            <TagsComponent horizontalLayout trackingType={type} />
          </View>
        ))}
      </View>
    </EditorPage>
  );
}

// Centred in the card, where the user's thumb reaches the sliders.
const styles = StyleSheet.create({ sliders: { flexGrow: 1, justifyContent: 'center', gap: 30 } });
