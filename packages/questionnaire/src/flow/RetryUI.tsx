import { type MessageId, useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton, TemplateTextButton } from '@kelvo/core/UI/buttons';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

interface RetryUIProps {
  message?: MessageId;
  onRetry?: () => void;
  /** Called by the back button. By default it goes back to the previous page. */
  onBack?: () => void;
}

/** Shown in place of content that could not be loaded. Has its own back button, because there is no header above it. */
export function RetryUI({ message = '_common.failedToFetch', onRetry, onBack }: RetryUIProps) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <SafeAreaViewWithInsets style={styles.content}>
        <Text role="alert" style={styles.text}>
          {formatMessage({ id: message })}
        </Text>
        {onRetry && (
          <TemplateButton
            title={formatMessage({ id: '_common.retry' })}
            testID="provider-retry-button"
            accessibilityLabel="Provider retry button"
            onPress={onRetry}
          />
        )}
        {(onBack || navigation.canGoBack()) && (
          <TemplateTextButton
            title={formatMessage({ id: '_common.goBack' })}
            testID="provider-back-button"
            onPress={onBack ?? (() => navigation.goBack())}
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
