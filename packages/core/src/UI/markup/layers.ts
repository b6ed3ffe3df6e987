/*
 * Computes the text style of one parsed element from the defaults here and the styles that the
 * caller passes. The element's format selects an entry of the map, which names the caller's style
 * and holds the default to use without it. Colour and press handler are looked at separately, so
 * they add to the style of the format.
 */
import { ColorTextFormatting, formatStyle, withRealBold, type ColorTextElement } from '@kelvo/pralix';
import { type StyleProp, type TextStyle } from 'react-native';

type TextLayer = StyleProp<TextStyle>;

/** Styles for the formats of a text. Each one replaces the default style of its format. */
export interface TextLayers {
  regularColor?: string;
  regularTextStyle?: TextLayer;
  coloredTextStyle?: TextLayer;
  boldTextStyle?: TextLayer;
  italicTextStyle?: TextLayer;
  underlineTextStyle?: TextLayer;
  strikethroughTextStyle?: TextLayer;
  linkTextStyle?: TextLayer;
  centeredTextStyle?: TextLayer;
  leftTextStyle?: TextLayer;
  rightTextStyle?: TextLayer;
  smallTextStyle?: TextLayer;
  xsmallTextStyle?: TextLayer;
  subscriptTextStyle?: TextLayer;
  superscriptTextStyle?: TextLayer;
}

const F = ColorTextFormatting;
const smallSize = { fontSize: 12, lineHeight: 16 };
const xsmallSize = { fontSize: 10, lineHeight: 14 };

/**
 * Formats without an entry, such as LINK, get no style from here; links are styled by their press
 * handler instead.
 */
const ofFormat = new Map<ColorTextFormatting | undefined, [keyof TextLayers, TextStyle]>([
  [F.BOLD, ['boldTextStyle', { fontWeight: 'bold' }]],
  [F.ITALIC, ['italicTextStyle', { fontStyle: 'italic' }]],
  [F.UNDERLINE, ['underlineTextStyle', { textDecorationLine: 'underline' }]],
  [F.STRIKETHROUGH, ['strikethroughTextStyle', { textDecorationLine: 'line-through' }]],
  [F.CENTERED, ['centeredTextStyle', { textAlign: 'center' }]],
  [F.LEFT, ['leftTextStyle', { textAlign: 'left' }]],
  [F.RIGHT, ['rightTextStyle', { textAlign: 'right' }]],
  [F.SMALL, ['smallTextStyle', smallSize]],
  [F.XSMALL, ['xsmallTextStyle', xsmallSize]],
  [F.SUBSCRIPT, ['subscriptTextStyle', xsmallSize]],
  [F.SUPERSCRIPT, ['superscriptTextStyle', xsmallSize]],
]);

/**
 * The base of each span. The small sizes replace its font size and line height, but its letter
 * spacing remains.
 */
const usualSize = { fontSize: 14, lineHeight: 22, letterSpacing: -0.21 };
const usualLink: TextStyle = { color: '#007AFF', textDecorationLine: 'underline' };

/** The style of a span. Later entries override earlier ones, so the most specific style comes last. */
export function spanStyle(element: ColorTextElement, layers: TextLayers): TextStyle {
  const { formatting, color, pressEvent } = element;
  const [name, usual] = ofFormat.get(formatting) ?? [];
  // A default with a font size is listed twice. The early one keeps small text at 12 when the
  // caller's `smallTextStyle` sets only a colour; the late one, used without a caller's style,
  // also wins over a font size in `regularTextStyle`.
  return withRealBold([
    usualSize,
    usual?.fontSize ? usual : undefined,
    formatStyle(element, layers.regularColor),
    color ? layers.coloredTextStyle : layers.regularTextStyle,
    name && ((layers[name] as TextLayer) ?? usual),
    pressEvent && (layers.linkTextStyle ?? usualLink),
  ]);
}
