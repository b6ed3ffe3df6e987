import { useTapPause } from '@kelvo/platform/touches';
import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';

/** Around rows that may change under the finger, which would choose what nobody has read. `shown` is another one after each change. */
export function ChangingRows({ shown, ...rest }: ViewProps & { shown: unknown }) {
  const area = useRef<View>(null);
  useTapPause(shown, area);
  return <View ref={area} {...rest} />;
}
