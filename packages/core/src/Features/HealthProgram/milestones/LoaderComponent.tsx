import { useEffect, useEffectEvent, useState } from 'react';
import { type SvgProps } from 'react-native-svg';

import { AnalysisLoader } from '../../../Images/ProgramIllustrations/AnalysisLoader';
import { useFormatMessage } from '../../../Language';
import { ModalCard } from '../../../UI/modals';
import { prefersReducedMotion } from '../../../UI/prefersReducedMotion';

const TICK_MS = 50;

function useLoader(onComplete: () => void): number {
  const [percentage, setPercentage] = useState(0);
  const complete = useEffectEvent(onComplete);
  useEffect(() => {
    let reached = 0;
    const timer = setInterval(() => {
      if (reached < 100) {
        reached += 2;
        setPercentage(reached);
      } else {
        clearInterval(timer);
        complete();
      }
    }, TICK_MS);
    return () => {
      clearInterval(timer);
    };
  }, []);
  return percentage;
}

const Lens = (_: SvgProps) => <AnalysisLoader isStill={prefersReducedMotion()} />;

/** A simulated progress display, which shows the user that their answers are taken into account. */
export function LoaderComponent({ onComplete }: { onComplete: () => void }) {
  const formatMessage = useFormatMessage();
  const percentage = useLoader(onComplete);
  return <ModalCard isTall svg={Lens} title={formatMessage({ id: 'programs.modal.fakeloader.afterT0.title' })} text={`(${percentage}%)`} />;
}
