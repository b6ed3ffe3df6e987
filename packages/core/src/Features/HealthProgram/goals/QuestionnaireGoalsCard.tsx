/*
 * Shows a pressable card and, next to it, the modal that it opens. The card owns the open state: a
 * press sets it, and the modal clears it through `onClose`.
 */
import { TouchableBreath } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { QuestionnaireGoalsIcon } from '../../../Images/Goals';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';
import { QuestionnaireGoalsModal } from './QuestionnaireGoalsModal';

/** A card that opens the goals which the user chose in the entry questionnaire. */
export function QuestionnaireGoalsCard() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // The modal stays mounted while this is false. Its `useQuestionnaireGoals` hook therefore runs
  // as soon as the card is rendered, not at the first press.
  const [isOpen, setOpen] = useState(false);
  // Serves as both the visible text and the accessibility label. The icon is hidden from screen
  // readers, as it would add nothing to it.
  const label = formatMessage({ id: 'articles.goalSetting.questionnaireGoals' });
  return (
    <>
      <TouchableBreath
        testID="questionnaire-goals-card"
        accessibilityLabel={label}
        activeOpacity={0.8}
        style={[styles.card, { backgroundColor: colors.white }]}
        onPress={() => setOpen(true)}
      >
        <QuestionnaireGoalsIcon aria-hidden />
        <Text style={[styles.label, { color: colors.dusk, fontFamily: fonts.medium }]}>{label}</Text>
      </TouchableBreath>
      <QuestionnaireGoalsModal isOpen={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 78,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    gap: 12,
    borderRadius: 8,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.1)',
  },
  label: { flex: 1 },
});
