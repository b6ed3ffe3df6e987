/*
 * Draws a glyph's stroked part, its filled part or both in one colour; it needs an `Svg` around it
 * with `fill="none"`, or the lines would fill.
 */
import { Path } from 'react-native-svg';

import { glyphOf, type GlyphName } from './glyphs';

export function GlyphPath({ name, color, transform }: { name: GlyphName; color: string; transform?: string }) {
  const { line, fill } = glyphOf(name);
  return (
    <>
      {line && <Path d={line} stroke={color} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" transform={transform} />}
      {fill && <Path d={fill} fill={color} transform={transform} />}
    </>
  );
}
