import { Slider } from '@kelvo/core/UI/controls';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type InputProps } from './types';

const THUMB = 50;

/** It is answered by letting go of the slider, or by a tap on it: until then its thumb is grey. */
export function ScaleQuestion({ question, answer, setAnswerValue, disabled }: InputProps) {
  const { colors, fonts } = getTheme();
  const minimum = question.minimum ?? 0;
  const [shown, setShown] = useState<number>();
  const [isSliding, setSliding] = useState(false);
  const value = shown ?? (Number.parseInt(answer ?? '', 10) || minimum);
  const [left = '', right = ''] = (question.placeholder ?? '').split('||').map((end) => end.trim());
  const ends = [left, right].filter(Boolean).join(' – ');
  return (
    <View style={styles.scale}>
      <Slider
        testID="slider"
        label={ends}
        minimum={minimum}
        maximum={question.maximum ?? 0}
        value={value}
        disabled={disabled}
        thumbSize={THUMB}
        onChange={setShown}
        onSlide={setSliding}
        onRelease={(released) => {
          setShown(undefined);
          setAnswerValue(String(released));
        }}
        thumb={
          <>
            {isSliding && (
              <View testID="tooltip" style={[styles.bubble, { backgroundColor: colors.dusk }]}>
                <Text style={{ color: colors.white, fontFamily: fonts.semibold }}>{value}</Text>
              </View>
            )}
            <View testID="thumb" style={[styles.thumb, { backgroundColor: answer || isSliding ? colors.primaryDark : colors.grey }]}>
              <Text style={{ color: colors.white, fontFamily: fonts.semibold }}>{value}</Text>
            </View>
          </>
        }
      />
      <View style={styles.ends}>
        <Text type="small" testID="placeholder-left" style={styles.end}>
          {left}
        </Text>
        <Text type="small" testID="placeholder-right" style={[styles.end, styles.right]}>
          {right}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scale: { paddingTop: 48, gap: 8 },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2, alignItems: 'center', justifyContent: 'center' },
  bubble: {
    position: 'absolute',
    bottom: THUMB + 8,
    width: THUMB,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 24 },
  end: { flex: 1 },
  right: { textAlign: 'right' },
});
