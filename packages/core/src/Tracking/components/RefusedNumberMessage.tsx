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
  /** The field is on the page, and the message is brought into view with it. */
  isFieldShown?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const PAUSE_MS = 800;
/** Until a field that unfolds above the message has its height. */
const UNFOLDING_MS = 300;

/** Why the text in an entry's field can't be stored. It waits for a pause: whoever types a number passes through texts that are none. */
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
    // On a small phone it lies below the edge.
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
