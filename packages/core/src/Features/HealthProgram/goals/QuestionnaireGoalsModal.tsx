/*
 * Shows the user's goals in a card centred over a dimmed backdrop. `useQuestionnaireGoals`
 * supplies the answer, and the card follows its state: a spinner while it loads, then a header, a
 * scrollable body and a footer. The body is left to `Goals`, which chooses between an error with a
 * retry button, the list, and a text for an empty list. The parent owns the visibility, and the
 * backdrop, the back action and the buttons all report to the same `onClose`.
 */
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { ArticleButton, Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { getRetryHandler, Loading } from '../../../UI/loading';
import { ColorText } from '../../../UI/markup';
import { Backdrop, Layer } from '../../../UI/modals';
import { Text } from '../../../UI/text';
import { useQuestionnaireGoals } from './useQuestionnaireGoals';

/**
 * `onRetry` doubles as the sign that loading has failed.
 */
function Goals({ goals, onRetry }: { goals: readonly { label: string }[]; onRetry?: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // Must be checked before the length. The caller replaces missing data with an empty list, so a
  // failed load would otherwise claim that the user has chosen no goals.
  if (onRetry) {
    return (
      <>
        <Text style={[styles.error, { color: colors.carrotRed }]}>{formatMessage({ id: '_common.errorTryAgain' })}</Text>
        <ArticleButton type="underlined" text={formatMessage({ id: '_common.retry' })} onPress={onRetry} />
      </>
    );
  }
  // The goals form one marked-up string rather than separate elements. Two goals A and B become
  // two lines, each with a bullet in the primary colour, followed by the label in the regular text
  // style.
  return goals.length > 0 ? (
    <ColorText regularTextStyle={{ fontFamily: fonts.regular, fontSize: 16, lineHeight: 28, color: colors.dusk2 }}>
      {goals.map(({ label }) => `[color=${colors.primary}]•[/color] ${label}`).join('\n')}
    </ColorText>
  ) : (
    <Text>{formatMessage({ id: 'articles.goalSetting.youHaventSelectedAnyGoals' })}</Text>
  );
}

/** The goals that the user chose in the entry questionnaire. */
export function QuestionnaireGoalsModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  // Called regardless of `isOpen`, so the goals may already be there when the modal opens.
  const answer = useQuestionnaireGoals();
  const title = formatMessage({ id: 'articles.goalSetting.yourQuestionnaireGoals:' });
  // While the spinner is shown there is no close button, but the backdrop and the back action
  // still work. Once an empty list has loaded, the sentence that introduces the goals is left out.
  // The backdrop's opacity is set on a view beside the card, not around it, so the card itself
  // stays opaque.
  return (
    <Layer isVisible={isOpen} onBack={onClose} label={title}>
      <View style={styles.screen}>
        <View style={[StyleSheet.absoluteFill, { opacity: 0.6 }]}>
          <Backdrop color={colors.dusk} onPress={onClose} />
        </View>
        <View testID="questionnaire-goals" style={[styles.card, { backgroundColor: colors.white }]}>
          {answer.isLoading ? (
            <Loading size="large" color={colors.primary} style={styles.loading} />
          ) : (
            <>
              <View style={styles.header}>
                <View style={styles.title}>
                  <Text type="header4" role="heading" aria-level={1} style={styles.titleText}>
                    {title}
                  </Text>
                  <Button accessibilityLabel={formatMessage({ id: '_common.close' })} hitSlop={16} onPress={onClose}>
                    <Icon name="close" size={16} color={colors.dusk} />
                  </Button>
                </View>
                {answer.data?.length !== 0 && (
                  <Text type="small">{formatMessage({ id: 'articles.goalSetting.youPickedTheseGoalsInHealthSurvey' })}</Text>
                )}
              </View>
              <ScrollView style={{ flexGrow: 0, backgroundColor: colors.aquaHaze }} contentContainerStyle={styles.body}>
                <Goals goals={answer.data ?? []} onRetry={getRetryHandler(answer)} />
              </ScrollView>
              <View style={styles.footer}>
                <ArticleButton testID="questionnaire-goals-close" text={formatMessage({ id: '_common.gotIt' })} onPress={onClose} />
              </View>
            </>
          )}
        </View>
      </View>
    </Layer>
  );
}

/**
 * `card` may shrink to the height of the screen, and the scroll view in it does not grow. A short
 * list thus gives a small card, while a long one scrolls between a header and footer that stay
 * visible.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 16 },
  card: { flexShrink: 1, borderRadius: 16, overflow: 'hidden' },
  loading: { margin: 48 },
  header: { padding: 16, gap: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  titleText: { flex: 1 },
  body: { padding: 16, gap: 12 },
  footer: { padding: 16 },
  error: { textAlign: 'center', textTransform: 'capitalize' },
});
