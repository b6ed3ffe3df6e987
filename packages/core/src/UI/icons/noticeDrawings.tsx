import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import Svg, { Path, type SvgProps } from 'react-native-svg';

type Drawing = Omit<SvgProps, 'color'>;

/** The pale background that the three notices below have in common. */
function Notice({ color, children, ...rest }: Drawing & { color: string; children: ReactNode }) {
  return (
    <Svg aria-hidden width={48} height={49} viewBox="0 0 48 49" fill="none" {...rest}>
      <Path d="M25 1.5C36 .5 46.5 9 47 21.5S41 45 27.5 47.5 3.5 41.5 1.5 28.5 12 2.7 25 1.5Z" fill={color} fillOpacity={0.2} />
      {children}
    </Svg>
  );
}

const disc = 'M24 9.5a15 15 0 1 1 0 30a15 15 0 1 1 0-30Z';

/** The check mark and the bar beneath it are holes in the disc. */
export function SuccessCheck(props: Drawing) {
  const { primary } = getTheme().colors;
  return (
    <Notice color={primary} {...props}>
      <Path fill={primary} fillRule="evenodd" d={`${disc}M16.3 23.2l2-2 3.9 3.9 7.6-7.6 2 2-9.6 9.6ZM18 32h12v2.2h-12Z`} />
    </Notice>
  );
}

export function WarningDrawing(props: Drawing) {
  const { riskyYellow } = getTheme().colors;
  return (
    <Notice color={riskyYellow} {...props}>
      <Path
        fill={riskyYellow}
        fillRule="evenodd"
        d="M22.2 11.5a2.1 2.1 0 0 1 3.6 0l12.5 22.3a2.1 2.1 0 0 1-1.8 3.2h-25a2.1 2.1 0 0 1-1.8-3.2ZM22.7 19v9h2.6v-9ZM22.7 30.5v2.8h2.6v-2.8Z"
      />
    </Notice>
  );
}

export function ErrorDrawing(props: Drawing) {
  const { orangeRed } = getTheme().colors;
  return (
    <Notice color={orangeRed} {...props}>
      <Path
        fill={orangeRed}
        fillRule="evenodd"
        d={`${disc}M18.7 17.2l5.3 5.3 5.3-5.3 2 2-5.3 5.3 5.3 5.3-2 2-5.3-5.3-5.3 5.3-2-2 5.3-5.3-5.3-5.3Z`}
      />
    </Notice>
  );
}
