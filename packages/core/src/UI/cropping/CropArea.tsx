import { type Part, type Preview, type Size } from '@kelvo/platform/imagePicker';
import { getTheme } from '@kelvo/theme';
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { fitFrame, movedPart, zoomedPart, zoomOf } from './part';
import { type Grip, useGrip } from './useGrip';

interface CropAreaProps {
  photo: Preview;
  part: Part;
  /** Takes an updater function: touches arrive faster than renders, so the prop `part` may be stale. */
  onChange: (change: (part: Part) => Part) => void;
}

const MARGIN = 16;
const KEY_STEP = 0.1;
const KEY_ZOOM = 1.25;

const moves: Record<string, { x: number; y: number } | undefined> = {
  ArrowLeft: { x: -KEY_STEP, y: 0 },
  ArrowRight: { x: KEY_STEP, y: 0 },
  ArrowUp: { x: 0, y: -KEY_STEP },
  ArrowDown: { x: 0, y: KEY_STEP },
};
const zooms: Record<string, number | undefined> = { '+': KEY_ZOOM, '=': KEY_ZOOM, '-': 1 / KEY_ZOOM };

/** Shows the photo below a frame. The user moves and zooms the photo by touch, mouse or keyboard. */
export function CropArea({ photo, part, onChange }: CropAreaProps) {
  const formatMessage = useFormatMessage();
  const [area, setArea] = useState<Size>({ width: 0, height: 0 });
  const frame = fitFrame(area, part, MARGIN);

  /** `at` is the point in the area around which to zoom. Defaults to the centre of the frame. */
  const zoomBy = (factor: number, at?: { x: number; y: number }) => {
    const focus = at && { x: (at.x - frame.x) / frame.width, y: (at.y - frame.y) / frame.height };
    onChange((latest) => zoomedPart(latest, photo, zoomOf(latest, photo) * factor, focus));
  };
  const drag = (from: Grip, to: Grip) => {
    onChange((latest) => movedPart(latest, photo, { x: (from.x - to.x) / frame.width, y: (from.y - to.y) / frame.height }));
    if (from.spread > 0) {
      zoomBy(to.spread / from.spread, to);
    }
  };
  const view = useWheel((event) => {
    // Browsers report a pinch on a touchpad as wheel events with `ctrlKey`, in smaller steps.
    zoomBy(Math.exp(-event.deltaY * (event.ctrlKey ? 0.01 : 0.002)), { x: event.offsetX, y: event.offsetY });
  });

  // React Native's types lack keyboard events.
  const keyboard: object = {
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const [move, zoom] = [moves[event.key], zooms[event.key]];
      if (move) {
        event.preventDefault();
        onChange((latest) => movedPart(latest, photo, move));
      } else if (zoom && !event.ctrlKey && !event.metaKey) {
        zoomBy(zoom);
      }
    },
  };
  const scale = frame.width / part.width;
  const zoom = zoomOf(part, photo);
  return (
    <View
      ref={view}
      {...keyboard}
      {...useGrip(drag)}
      role="application" // else screen readers keep the arrow keys for themselves
      aria-label={formatMessage({ id: 'imageCropPicker.part' })}
      testID="crop_area"
      onLayout={({ nativeEvent: { layout } }) => {
        setArea({ width: layout.width, height: layout.height });
      }}
      style={styles.area}
    >
      {area.width > 0 && (
        <>
          <View
            style={[
              styles.photo,
              {
                width: (photo.width * scale) / zoom,
                height: (photo.height * scale) / zoom,
                transform: [{ translateX: frame.x - part.x * scale }, { translateY: frame.y - part.y * scale }, { scale: zoom }],
              },
            ]}
          >
            <Image source={photo.uri} accessibilityLabel="" contentFit="fill" style={StyleSheet.absoluteFill} />
          </View>
          <View
            style={[
              styles.frame,
              { left: frame.x, top: frame.y, width: frame.width, height: frame.height, borderColor: getTheme().colors.white },
            ]}
          />
        </>
      )}
    </View>
  );
}

/** React's `onWheel` is a passive listener, so its `preventDefault` can't stop the browser from zooming the whole page. */
function useWheel(onWheel: (event: WheelEvent) => void) {
  const view = useRef<View>(null);
  const turn = useEffectEvent(onWheel);
  useEffect(() => {
    const element = view.current as unknown as Partial<HTMLElement> | null;
    const listener = (event: WheelEvent) => {
      event.preventDefault();
      turn(event);
    };
    element?.addEventListener?.('wheel', listener, { passive: false });
    return () => {
      element?.removeEventListener?.('wheel', listener);
    };
  }, []);
  return view;
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', touchAction: 'none', userSelect: 'none', cursor: 'grab' } as unknown as ViewStyle,
  photo: { position: 'absolute', left: 0, top: 0, transformOrigin: 'left top', pointerEvents: 'none' },
  // The huge shadow dims everything outside of the frame, which will be cut off.
  frame: { position: 'absolute', borderWidth: 2, boxShadow: '0 0 0 4000px rgba(0, 0, 0, 0.6)', pointerEvents: 'none' },
});
