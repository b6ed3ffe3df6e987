import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { DotsVertical, GoalsAndHabitsIcon, GoalsCongratulations } from '../../../Images/Goals';
import { useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { GoalPage } from '../goals/GoalPage';
import { useGoalSteps } from '../goals/useGoalSteps';

export function GoalsCongratulationsScreen() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const { navigation, screensToPop = 5 } = useGoalSteps();
  return (
    <GoalPage
      top={
        <View style={styles.picture}>
          <GoalsCongratulations aria-hidden width="100%" height="100%" />
          <View style={[styles.card, { backgroundColor: colors.white }]}>
            <GoalsAndHabitsIcon aria-hidden />
            <Text numberOfLines={2} style={[styles.label, { color: colors.dusk, fontFamily: fonts.medium }]}>
              {formatMessage({ id: 'articles.goalSetting.yourGoalsAndHabits' })}
            </Text>
            <DotsVertical aria-hidden />
          </View>
        </View>
      }
      title={formatMessage({ id: 'articles.goalSetting.congratulationsForSettingGoalsAndHabits' })}
      text={formatMessage({ id: 'articles.goalSetting.youCanAccessGoalsThroughToolkit' })}
      buttons={
        <ArticleButton testID="goals_done" text={formatMessage({ id: '_common.continue' })} onPress={() => navigation.pop(screensToPop)} />
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 375 / 260 },
  card: {
    position: 'absolute',
    top: '57.7%',
    left: 24,
    right: 24,
    minHeight: 78,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    gap: 12,
    borderRadius: 8,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.1)',
  },
  label: { flex: 1 },
});
