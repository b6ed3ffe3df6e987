/*
 * Fills the place of missing content with an icon, a title, a hint to check the connection and, if
 * the parent can retry, a button. It loads nothing itself: the parent runs the retry and reports
 * it through `isFetching`.
 */
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../buttons';
import { Icon } from '../icons';
import { Text } from '../text';

export interface OfflineWarningProps {
  /**
   * Disables the retry button, so that a second tap can't start another request while one is
   * running.
   */
  isFetching?: boolean;
  /**
   * Without it, no button is shown. Pass a stable function, because a new one in each render
   * defeats `memo`.
   */
  onRetry?: () => void;
  /** Replaces the default title "Download Error". */
  title?: string;
}

/** Shown in place of content that could not be loaded. */
export const OfflineWarning = memo(function OfflineWarning({ isFetching = false, onRetry, title }: OfflineWarningProps) {
  const formatMessage = useFormatMessage();
  const { dusk2, primary } = getTheme().colors;
  const text = [styles.text, { color: dusk2 }];
  // An empty `title` still replaces the default, because `??` falls back only for null and
  // undefined.
  return (
    <View style={styles.column}>
      <Icon name="wifi" size={48} color={dusk2} />
      <Text type="header4" style={text}>
        {title ?? formatMessage({ id: 'articles.offlineWarning.downloadError', defaultMessage: 'Download Error' })}
      </Text>
      <Text style={text}>
        {formatMessage({
          id: 'articles.offlineWarning.checkYourInternetSettingsAndRetry',
          defaultMessage: 'Check your internet settings and retry.',
        })}
      </Text>
      {onRetry && (
        <TemplateButton
          title={formatMessage({ id: '_common.retry', defaultMessage: 'Retry' })}
          testID="offlineWarningRetryButton"
          disabled={isFetching}
          onPress={onRetry}
          style={[styles.button, { backgroundColor: primary }]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 8 },
  text: { textAlign: 'center' },
  button: { width: 'auto', minWidth: 200, marginTop: 16 },
});
