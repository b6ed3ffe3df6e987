import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { Text } from '../../../UI/text';
import { Header } from '../components/Header';
import { useGoalSteps } from './useGoalSteps';

interface GoalPageProps {
  /** How many screens back the goal setting was opened. When omitted, the navigator draws the header. */
  step?: number;
  /** Across the whole width, above the title. */
  top?: ReactNode;
  title: string;
  text: string;
  children?: ReactNode;
  buttons: ReactNode;
}

/** The layout of one step of the goal setting. */
export function GoalPage({ step, top, title, text, children, buttons }: GoalPageProps) {
  const { colors } = getTheme();
  const { navigation, leave } = useGoalSteps();
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      {step !== undefined && (
        <Header showProgressBar={false} onBackButtonPress={() => navigation.goBack()} onRightButtonPress={() => leave(step)} />
      )}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scroll}>
        {top}
        <View style={styles.content}>
          <Text type="header3" role="heading" aria-level={1}>
            {title}
          </Text>
          <Text>{text}</Text>
          {children}
        </View>
      </ScrollView>
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.buttons}>
        {buttons}
      </SafeAreaViewWithInsets>
    </View>
  );
}

/** Groups its children on a coloured background. */
export const Highlight = ({ children }: { children: ReactNode }) => (
  <View style={[styles.highlight, { backgroundColor: getTheme().colors.ice }]}>{children}</View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flexGrow: 1 },
  content: { padding: 16, gap: 16 },
  highlight: { padding: 16, borderRadius: 8, gap: 8 },
  buttons: { paddingHorizontal: 16, paddingVertical: 12, gap: 8 },
});
