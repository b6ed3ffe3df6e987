/*
 * Shows a slider between the question's bounds, with a caption under both ends. The chosen number
 * is reported as text.
 */
import { ScaleSlider } from '@kelvo/core/UI/controls';
import { plainText } from '@kelvo/core/UI/markup';
import { Text } from '@kelvo/core/UI/text';
import { StyleSheet, View } from 'react-native';

import { type InputProps } from './types';

/** The question is answered when the user releases the slider or taps on it. */
export function ScaleQuestion({ question, answer, setAnswerValue, disabled }: InputProps) {
  // Also the slider's position while there is no answer. The isAnswered prop tells this apart from
  // a real answer at the lowest value, because '0' is a non-empty text.
  const minimum = question.minimum ?? 0;
  // The placeholder carries both captions: 'none || unbearable' gives 'none' and 'unbearable'.
  // Without the separator the whole text stands on the left and the right stays empty.
  const [left = '', right = ''] = (question.placeholder ?? '').split('||').map((end) => end.trim());
  return (
    <View style={styles.scale}>
      <ScaleSlider
        label={plainText(question.question)}
        minimum={minimum}
        maximum={question.maximum ?? 0}
        value={Number.parseInt(answer ?? '', 10) || minimum}
        isAnswered={Boolean(answer)}
        disabled={disabled}
        onRelease={(value) => setAnswerValue(String(value))}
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
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 24 },
  end: { flex: 1 },
  right: { textAlign: 'right' },
});
