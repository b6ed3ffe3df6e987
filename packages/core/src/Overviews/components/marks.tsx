/*
 * Makes line icons from path data on a 24 by 24 grid, which the viewBox scales to the requested
 * size.
 */
import Svg, { Path } from 'react-native-svg';

interface MarkProps {
  size: number;
  color: string;
}

/**
 * The stroke scales too: at size 48 it is 4 wide.
 */
const mark = (d: string) =>
  function Mark({ size, color }: MarkProps) {
    return (
      <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Path d={d} stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    );
  };

export const Clock = mark('M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18ZM12 7.5V12l3 2');
export const Pencil = mark('M4 20l1-4.5L16.3 4.2a1.8 1.8 0 0 1 2.5 0l1 1a1.8 1.8 0 0 1 0 2.5L8.5 19ZM14 6.5l3.5 3.5');
