import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScaleSlider } from '../../../UI/controls';
import { Text } from '../../../UI/text';
import { AnswerForm, type InputProps } from './AnswerForm';

interface ScaleAnswerInputProps extends InputProps<string> {
  labelMinimum?: string;
  labelMaximum?: string;
}

/** A slider from 0 to 10. The question counts as unanswered until the user touches the slider. */
export function ScaleAnswerInput(props: ScaleAnswerInputProps) {
  const { answer = '', onSetAnswer, getNextQuestion, explanation, labelMinimum, labelMaximum } = props;
  const [chosen, choose] = useState(answer);
  return (
    <AnswerForm
      explanation={explanation}
      isComplete={chosen !== ''}
      onContinue={() => {
        onSetAnswer(chosen);
        getNextQuestion();
      }}
    >
      <View style={styles.ends}>
        <Text type="small" style={styles.end}>
          {labelMinimum}
        </Text>
        <Text type="small" style={[styles.end, styles.right]}>
          {labelMaximum}
        </Text>
      </View>
      <View style={styles.slider}>
        <ScaleSlider
          label={[labelMinimum, labelMaximum].filter(Boolean).join(' – ')}
          maximum={10}
          value={Number.parseInt(chosen, 10) || 0}
          isAnswered={chosen !== ''}
          onRelease={(value) => {
            choose(String(value));
            onSetAnswer(String(value));
          }}
        />
      </View>
    </AnswerForm>
  );
}

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', gap: 24 },
  end: { flex: 1 },
  right: { textAlign: 'right' },
  // Makes room for the bubble above the thumb.
  slider: { paddingTop: 32, paddingBottom: 8 },
});
