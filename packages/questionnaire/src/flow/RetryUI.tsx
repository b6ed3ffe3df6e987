import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton, TemplateTextButton } from '@kelvo/core/UI/buttons';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

/** In place of what could not be loaded. There is no header above it, so it has its own way back. */
export function RetryUI({ onRetry }: { onRetry?: () => void }) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <SafeAreaViewWithInsets style={styles.content}>
        <Text role="alert" style={styles.text}>
          {formatMessage({ id: '_common.failedToFetch' })}
        </Text>
        {onRetry && (
          <TemplateButton
            title={formatMessage({ id: '_common.retry' })}
            testID="provider-retry-button"
            accessibilityLabel="Provider retry button"
            onPress={onRetry}
          />
        )}
        {navigation.canGoBack() && (
          <TemplateTextButton
            title={formatMessage({ id: '_common.goBack' })}
            testID="provider-back-button"
            onPress={() => navigation.goBack()}
          />
        )}
      </SafeAreaViewWithInsets>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  content: { padding: 24, gap: 16 },
  text: { textAlign: 'center' },
});
