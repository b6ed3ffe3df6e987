// oxlint-disable-next-line eslint/no-restricted-imports -- the one place that gives it a name
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { useFormatMessage } from '../../Language';

/** Turns while something is on its way, and says so to whoever doesn't see it. */
export function Loading(props: ActivityIndicatorProps) {
  const formatMessage = useFormatMessage();
  return <ActivityIndicator accessibilityLabel={formatMessage({ id: '_common.loading...' })} {...props} />;
}
