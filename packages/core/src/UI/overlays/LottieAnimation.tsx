import { type AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { wantsStillness } from '../wantsStillness';

export interface LottieAnimationProps {
  /** Animation data in the Lottie format. Keep it the same between drawings: new data starts the animation anew. */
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
      // Few screens need the player, so it is no part of what the app loads at its start.
      const { default: lottie } = await import('lottie-web/build/player/lottie_light');
      if (isGone) {
        return;
      }
      const isStill = wantsStillness(); // then the last picture stands for all
      player = lottie.loadAnimation({
        container: box.current as unknown as Element,
        renderer: 'svg',
        loop: loop && !isStill,
        autoplay: !isStill,
        animationData: structuredClone(source), // the player writes into it
      });
      player.addEventListener('complete', finished);
      if (isStill) {
        player.goToAndStop(player.totalFrames - 1, true);
      }
    };
    // Without the player the place stays empty; the texts beside it say what goes on.
    play().catch(() => undefined);
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source, loop]);

  return <View ref={box} aria-hidden testID={testID} style={style} />;
}
