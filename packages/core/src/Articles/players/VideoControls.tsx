import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

import { useSvgId } from '../../Images/drawing';
import { CaptionsMark, PauseMark, PlayMark } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Slider } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { useInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { formatTime } from '../model/duration';

const white = { color: '#fff' };

/** A gradient that keeps the white controls readable on a bright picture. */
export function Shade({ isBelow }: { isBelow: boolean }) {
  const id = useSvgId();
  return (
    <Svg aria-hidden width="100%" height={SHADE} style={[styles.shade, isBelow ? styles.bottom : styles.top]}>
      <Defs>
        <LinearGradient id={id} x1={0} x2={0} y1={isBelow ? 1 : 0} y2={isBelow ? 0 : 1}>
          <Stop offset={0} stopColor="#000" stopOpacity={0.7} />
          <Stop offset={1} stopColor="#000" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

interface TopBarProps {
  title?: string;
  subtitle?: string;
  /** Omitted when the video has no captions. */
  captions?: { isOn: boolean; toggle: () => void };
}

export function TopBar({ title, subtitle, captions }: TopBarProps) {
  const formatMessage = useFormatMessage();
  const { fonts, colors } = getTheme();
  const { top } = useInsets();
  const state: object = { 'aria-pressed': captions?.isOn };
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.titles}>
        <Text numberOfLines={2} style={[white, { fontFamily: fonts.semibold }]}>
          {title}
        </Text>
        {Boolean(subtitle) && (
          <Text type="small" numberOfLines={1} style={white}>
            {subtitle}
          </Text>
        )}
      </View>
      {captions && (
        <Button
          {...state}
          testID="videoCaptionsButton"
          accessibilityLabel={formatMessage({ id: 'articles.player.captions' })}
          onPress={captions.toggle}
          style={styles.button}
        >
          <CaptionsMark color={captions.isOn ? colors.primary : '#fff'} />
        </Button>
      )}
    </View>
  );
}

interface BottomBarProps {
  duration: number;
  currentTime: number;
  isPaused: boolean;
  onToggle: () => void;
  onSlide: (isSliding: boolean) => void;
  onSeek: (seconds: number) => void;
  onClose: () => void;
}

export function BottomBar({ duration, currentTime, isPaused, onToggle, onSlide, onSeek, onClose }: BottomBarProps) {
  const formatMessage = useFormatMessage();
  const { bottom } = useInsets();
  const Mark = isPaused ? PlayMark : PauseMark;
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Button
        testID="videoPlayButton"
        accessibilityLabel={formatMessage({ id: isPaused ? 'articles.player.play' : 'articles.player.pause' })}
        onPress={onToggle}
        style={styles.button}
      >
        <Mark />
      </Button>
      <Slider
        testID="videoSeekBar"
        label={formatMessage({ id: 'articles.player.position' })}
        valueText={formatTime(currentTime, true)}
        value={Math.min(duration, Math.round(currentTime))}
        maximum={duration}
        thumbSize={20}
        onSlide={onSlide}
        onChange={onSeek}
        style={styles.slider}
      />
      <Text type="small" style={[white, styles.clock]}>
        {formatTime(Math.max(0, duration - currentTime), true)}
      </Text>
      <Button testID="videoCloseButton" accessibilityLabel={formatMessage({ id: '_common.close' })} onPress={onClose} style={styles.button}>
        <Icon name="close" size={28} color="#fff" />
      </Button>
    </View>
  );
}

const SHADE = 140;

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, pointerEvents: 'none' },
  top: { top: 0 },
  bottom: { bottom: 0 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, minHeight: 64 },
  titles: { flex: 1, paddingHorizontal: 8, paddingVertical: 12 },
  button: { width: 48, height: 48 },
  slider: { flex: 1 },
  clock: { minWidth: 48, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
