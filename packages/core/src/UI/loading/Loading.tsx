// oxlint-disable-next-line eslint/no-restricted-imports -- the one place that gives it a name
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { useFormatMessage } from '../../Language';

/** A spinner with an accessible name, so that screen readers announce that something is loading. */
export function Loading(props: ActivityIndicatorProps) {
  const formatMessage = useFormatMessage();
  return <ActivityIndicator accessibilityLabel={formatMessage({ id: '_common.loading...' })} {...props} />;
}
