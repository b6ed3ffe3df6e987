import { useTapPause } from '@kelvo/platform/touches';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { InfoBox } from '../components/InfoBox';

/** What every input gets. It reads the answer only when it is first shown, and is made anew for each question. */
export interface InputProps<Answer> {
  answer?: Answer;
  /** What is asked, for screen readers. */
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

/** The input, what helps to answer, and the way on at the page's end. */
export function AnswerForm({ children, explanation, isComplete, onContinue }: AnswerFormProps) {
  const formatMessage = useFormatMessage();
  const way = useRef<View>(null);
  useTapPause(true, way); // a second tap meant for the question before would pass this one unseen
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
