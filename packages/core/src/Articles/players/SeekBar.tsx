import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Slider } from '../../UI/controls';
import { Text } from '../../UI/text';
import { formatTime } from '../model/duration';

export interface SeekBarProps {
  duration: number;
  currentTime: number;
  onSeekStart: () => void;
  /** Called with the position at which the user releases the thumb. */
  onSeek: (seconds: number) => void;
}

const LET_GO_MS = 100;

/** A slider for the playback position. The displayed time moves along with its thumb. */
export function SeekBar({ duration, currentTime, onSeekStart, onSeek }: SeekBarProps) {
  const formatMessage = useFormatMessage();
  const [dragged, setDragged] = useState<number>();
  const [widths, setWidths] = useState({ bar: 0, label: 0 });
  const letGo = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(letGo.current), []);
  const isHeld = useRef(false);
  const seek = (seconds: number) => {
    isHeld.current = false;
    onSeek(seconds);
    // The player needs a moment to report its new position.
    letGo.current = setTimeout(() => {
      setDragged(undefined);
    }, LET_GO_MS);
  };

  const shown = dragged ?? Math.min(duration, currentTime);
  const time = formatTime(shown, true);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        setWidths((known) => ({ ...known, bar: nativeEvent.layout.width }));
      }}
    >
      <View
        aria-hidden
        onLayout={({ nativeEvent }) => {
          setWidths((known) => ({ ...known, label: nativeEvent.layout.width }));
        }}
        style={[styles.time, { left: (shown / duration) * (widths.bar - widths.label) }]}
      >
        <Text type="small" style={styles.white}>
          {time}
        </Text>
      </View>
      <Slider
        testID="audioSeekBar"
        label={formatMessage({ id: 'articles.player.position' })}
        valueText={time}
        value={Math.round(shown)}
        maximum={duration}
        onSlide={(isSliding) => {
          if (isSliding) {
            clearTimeout(letGo.current);
            isHeld.current = true;
            onSeekStart();
          } else if (isHeld.current) {
            seek(currentTime); // the system has cancelled the touch
          }
        }}
        onChange={setDragged}
        onRelease={seek}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  time: { alignSelf: 'flex-start' },
  white: { color: '#fff', fontVariant: ['tabular-nums'] },
});
