import { StyleSheet, View } from 'react-native';

import { Text } from '../../UI/text';
import { GRID_GREY } from '../plot';

/** Labels one end of a chart's value scale. Positioned absolutely at the chart's right edge, above its top or below its bottom. */
export function LabelTab({ side, children }: { side: 'top' | 'bottom'; children: string }) {
  return (
    <View style={[styles.tab, styles[side]]}>
      <Text type="small" maxFontSizeMultiplier={1.2} numberOfLines={1} style={styles.text}>
        {children}
      </Text>
    </View>
  );
}

const RADIUS = 4;

const styles = StyleSheet.create({
  tab: { position: 'absolute', right: 0, paddingHorizontal: 6, backgroundColor: GRID_GREY },
  top: { bottom: '100%', borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  bottom: { top: '100%', borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  text: { fontSize: 10, lineHeight: 15, color: 'white' },
});
