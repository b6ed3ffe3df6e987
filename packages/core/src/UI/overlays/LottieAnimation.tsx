import { type AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../prefersReducedMotion';

export interface LottieAnimationProps {
  /** Animation data in the Lottie format. Must be the same object in each render, because a new one restarts the animation. */
  source: object;
  loop?: boolean;
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function LottieAnimation({ source, loop = true, onFinish, style, testID }: LottieAnimationProps) {
  const box = useRef<View>(null);
  const finished = useEffectEvent(() => {
    onFinish?.();
  });

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isGone = false;
    const play = async () => {
      // Loaded here and not when the app starts, because few screens need the player.
      const { default: lottie } = await import('lottie-web/build/player/lottie_light');
      if (isGone) {
        return;
      }
      const isStill = prefersReducedMotion(); // then only the last frame is shown
      player = lottie.loadAnimation({
        container: box.current as unknown as Element,
        renderer: 'svg',
        loop: loop && !isStill,
        autoplay: !isStill,
        animationData: structuredClone(source), // the player modifies its data
      });
      player.addEventListener('complete', finished);
      if (isStill) {
        player.goToAndStop(player.totalFrames - 1, true);
      }
    };
    // If the player can't be loaded, the view stays empty. The texts beside it say what is going on.
    play().catch(() => undefined);
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source, loop]);

  return <View ref={box} aria-hidden testID={testID} style={style} />;
}
