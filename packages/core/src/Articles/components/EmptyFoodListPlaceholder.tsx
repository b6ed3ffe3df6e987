import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';
import { Text } from '../../UI/text';

interface WithInsights {
  dashboard?: { foodInsightsError?: unknown };
}

/** Shown instead of food insights when there are none yet or they could not be loaded. */
export function EmptyFoodListPlaceholder({ onRetry }: { onRetry: () => void }) {
  const formatMessage = useFormatMessage();
  const { grey, lightGrey } = getTheme().colors;
  const isFailed = useSelector(({ dashboard }: WithInsights) => !!dashboard?.foodInsightsError);
  const texts = isFailed
    ? (['articles.offlineWarning.downloadError', 'articles.offlineWarning.checkYourInternetSettingsAndRetry'] as const)
    : (['dashboard.bestWorstDays.noDifference', 'dashboard.bestWorstDays.chooseAnotherTimeFrameOrTrackMore'] as const);
  return (
    <View style={[styles.block, { borderBottomColor: lightGrey }]}>
      {texts.map((id) => (
        <Text key={id} style={[styles.text, { color: grey }]}>
          {formatMessage({ id })}
        </Text>
      ))}
      {isFailed && <TemplateButton title={formatMessage({ id: '_common.retry' })} testID="retryButton" onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 16, gap: 8, borderBottomWidth: 1 },
  text: { textAlign: 'center' },
});
