import { useTapPause } from '@kelvo/platform/touches';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { InfoBox } from '../components/InfoBox';

/** The props of every answer input. An input reads `answer` only when it mounts, and each question mounts a new input. */
export interface InputProps<Answer> {
  answer?: Answer;
  /** The question as plain text, for screen readers. */
  label: string;
  onSetAnswer: (value: unknown) => void;
  getNextQuestion: () => void;
  explanation?: string;
}

interface AnswerFormProps {
  children: ReactNode;
  explanation?: string;
  isComplete: boolean;
  onContinue: () => void;
}

/** The layout of an answer: the input, its explanation, and the continue button at the bottom of the page. */
export function AnswerForm({ children, explanation, isComplete, onContinue }: AnswerFormProps) {
  const formatMessage = useFormatMessage();
  const way = useRef<View>(null);
  useTapPause(true, way); // otherwise a double tap on the previous question would skip this one
  return (
    <View style={styles.form}>
      {children}
      <InfoBox message={explanation} />
      <View ref={way} style={styles.bottom}>
        <TemplateButton
          testID="continueButton"
          title={formatMessage({ id: '_common.continue' })}
          disabled={!isComplete}
          onPress={onContinue}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ form: { flexGrow: 1, gap: 16 }, bottom: { flexGrow: 1, justifyContent: 'flex-end' } });
