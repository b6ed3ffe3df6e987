import { useTapPause } from '@kelvo/platform/touches';
import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

/** Ignores taps on its rows for a moment after `shown` has changed: the finger may be on its way to a row that was just replaced. */
export function ChangingRows({ shown, ...rest }: ViewProps & { shown: unknown }) {
  const area = useRef<View>(null);
  useTapPause(shown, area);
  return <View ref={area} {...rest} />;
}
