import { getTheme } from '@kelvo/theme';
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { type WithTracking } from '../trackingTypes';

interface RefusedNumberMessageProps {
  /** The entry's `realmIdString`. */
  entryKey: string;
  /** Whether the number field is visible. If so, the message is scrolled into view. */
  isFieldShown?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const PAUSE_MS = 800;
/** The delay before scrolling: a field that expands above the message needs this time to reach its full height. */
const UNFOLDING_MS = 300;

/** Says why the text in an entry's number field is invalid, but only after a pause: during typing, the text is often incomplete. */
export function RefusedNumberMessage({ entryKey, isFieldShown = true, style, textStyle }: RefusedNumberMessageProps) {
  const formatMessage = useFormatMessage();
  const refused = useSelector(({ tracking }: WithTracking) => tracking.refusedNumbers[entryKey]);
  const [isDue, setDue] = useState(!!refused);
  if (isDue && !refused) {
    setDue(false);
  }
  useEffect(() => {
    const timer = refused && setTimeout(() => setDue(true), PAUSE_MS);
    return () => {
      clearTimeout(timer);
    };
  }, [refused]);
  const place = useRef<View & Partial<Pick<Element, 'scrollIntoView'>>>(null);
  useEffect(() => {
    // On a small phone the message may be below the visible area.
    const show = () => place.current?.scrollIntoView?.({ block: 'nearest', behavior: 'smooth' });
    const timer = isDue && isFieldShown ? setTimeout(show, UNFOLDING_MS) : undefined;
    return () => {
      clearTimeout(timer);
    };
  }, [isDue, isFieldShown]);
  return (
    <View ref={place} aria-live="polite" style={style}>
      {isDue && refused && (
        <Text type="small" style={[{ color: getTheme().colors.carrotRed }, textStyle]}>
          {formatMessage({ id: refused.problem })}
        </Text>
      )}
    </View>
  );
}
