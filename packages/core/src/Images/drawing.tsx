import { getTheme } from '@kelvo/theme';
import { useId, type ReactNode } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';

interface Tools {
  primary: string;
  /** Makes a name of a mask or clip path the drawing's own. */
  id: (name: string) => string;
  /** Points to such a mask or clip path. */
  url: (name: string) => string;
}

/** The page has one list of ids for all drawings on it, so each takes one that nobody else has. */
export const useOwnId = () => useId().replaceAll(/[^\w-]/g, '');

export type Drawing = (props: SvgProps) => ReactNode;

/**
 * A picture in its own size, silent for screen readers. What the caller passes lies over its defaults. Without a view box it doesn't
 * scale with its box.
 */
export function drawing(
  width: number,
  height: number,
  draw: (tools: Tools, props: SvgProps) => ReactNode,
  viewBox: string | null = `0 0 ${width} ${height}`,
): Drawing {
  return function Picture(props) {
    const instance = useOwnId();
    const id = (name: string) => `${name}-${instance}`;
    return (
      <Svg aria-hidden width={width} height={height} viewBox={viewBox ?? undefined} fill="none" {...props}>
        {draw({ primary: getTheme().colors.primary, id, url: (name) => `url(#${id(name)})` }, props)}
      </Svg>
    );
  };
}
