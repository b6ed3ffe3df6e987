import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { useSettling } from '../../../UI/layouts';
import { InfoBox } from '../components/InfoBox';

/** What every input gets. It reads the answer only when it is first shown, and is made anew for each question. */
export interface InputProps<Answer> {
  answer?: Answer;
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
  const settling = useSettling();
  return (
    <View style={styles.form}>
      {children}
      <InfoBox message={explanation} />
      <View style={[styles.bottom, settling]}>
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
