import { ColorText } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useInsets } from '../../UI/layouts';

/** The current caption, above the video's controls. */
export function VideoCaption({ text }: { text: string }) {
  const { fonts } = getTheme();
  const { bottom } = useInsets();
  return text === '' ? null : (
    <View testID="videoCaption" style={[styles.caption, { bottom: bottom + 72 }]}>
      <ColorText
        style={styles.band}
        textStyle={styles.centred}
        regularTextStyle={[styles.text, { fontFamily: fonts.regular }]}
        boldTextStyle={{ fontFamily: fonts.semibold }}
      >
        {text}
      </ColorText>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { position: 'absolute', left: 16, right: 16, alignItems: 'center', pointerEvents: 'none' },
  band: { backgroundColor: '#000', paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4 },
  centred: { textAlign: 'center' },
  text: { color: '#fff', fontSize: 16, lineHeight: 22 },
});
