// Renders short texts with markup as a single text element. Alignment, text sizes and link addresses are not supported; the caller styles
// the links and handles their presses. The full renderer is core/src/UI/markup/ColorText.tsx. Both use ./markup to parse the tags.

import { scaleTextStyle } from '@kelvo/platform/textScale';
import { StyleSheet, Text as Span, View, type ImageSourcePropType, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import {
  ColorTextFormatting,
  formatStyle,
  getFormatted,
  getStructuredBold,
  getStructuredColor,
  getStructuredItalic,
  getStructuredNewLine,
  getStructuredStrikethrough,
  getStructuredUnderline,
  InlinePicture,
  isPicture,
  linkProps,
  noSmearedBold,
  spanText,
  toPoints,
  VALUE,
  withRealBold,
  type ColorTextElement,
} from './markup';
import { Text } from './Text';

export interface ColorTextProps {
  /** The text with its markup. Anything but a string counts as an empty text. */
  children?: unknown;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  regularColor?: string;
  regularTextStyle?: StyleProp<TextStyle>;
  coloredTextStyle?: StyleProp<TextStyle>;
  boldTextStyle?: StyleProp<TextStyle>;
  italicTextStyle?: StyleProp<TextStyle>;
  underlineTextStyle?: StyleProp<TextStyle>;
  strikethroughTextStyle?: StyleProp<TextStyle>;
  linkTextStyle?: StyleProp<TextStyle>;
  /** The n-th link of the text calls the n-th handler. */
  linkEvents?: (() => void)[];
  imageSources?: ImageSourcePropType[];
}

const { BOLD, ITALIC, UNDERLINE, STRIKETHROUGH, LINK, IMAGE, LINKED_IMAGE } = ColorTextFormatting;

const getStructuredLink = (elements: ColorTextElement[], linkEvents: ColorTextProps['linkEvents']) =>
  getFormatted(elements, ['[link]', VALUE, '[/link]'], LINK, (_, index) => ({ pressEvent: linkEvents?.[index] }));

const getStructuredImage = (elements: ColorTextElement[]) =>
  getFormatted(
    elements,
    ['[image=', VALUE, ' width=', VALUE, ' height=', VALUE, ' resizeMode=', VALUE, '/]'],
    IMAGE,
    ([value = '', width, height, resizeMode]) => ({ value, width: toPoints(width), height: toPoints(height), resizeMode }),
  );

const getStructuredLinkedImage = (elements: ColorTextElement[], imageSources: ColorTextProps['imageSources']) =>
  getFormatted(
    elements,
    ['[linkedImage width=', VALUE, ' height=', VALUE, ' resizeMode=', VALUE, '/]'],
    LINKED_IMAGE,
    ([width = '', height, resizeMode], index) => ({
      value: width,
      width: toPoints(width),
      height: toPoints(height),
      resizeMode,
      imageSource: imageSources?.[index],
    }),
  );

function getStructuredText(text: string, { linkEvents, imageSources }: ColorTextProps): ColorTextElement[] {
  const styled = [getStructuredBold, getStructuredItalic, getStructuredUnderline, getStructuredStrikethrough].reduce(
    (elements, pass) => pass(elements),
    getStructuredColor(text),
  );
  return getStructuredLinkedImage(getStructuredImage(getStructuredNewLine(getStructuredLink(styled, linkEvents))), imageSources);
}

export function ColorText(props: ColorTextProps) {
  const { children, style, textStyle } = props;
  const elements = getStructuredText(typeof children === 'string' ? children : '', props);
  return (
    <View style={style}>
      {elements.length > 0 && (
        <Text style={[textStyle, noSmearedBold]}>{elements.map((element, index) => renderTextElement(element, index, props))}</Text>
      )}
    </View>
  );
}

function renderTextElement(element: ColorTextElement, index: number, props: ColorTextProps) {
  if (isPicture(element)) {
    return <InlinePicture key={index} element={element} />;
  }
  const { color, formatting, pressEvent } = element;
  const ofFormat = new Map([
    [BOLD, props.boldTextStyle],
    [ITALIC, props.italicTextStyle],
    [UNDERLINE, props.underlineTextStyle],
    [STRIKETHROUGH, props.strikethroughTextStyle],
  ]);
  const style = [
    formatStyle(element, props.regularColor),
    styles.span,
    color ? props.coloredTextStyle : props.regularTextStyle,
    formatting !== undefined && ofFormat.get(formatting),
    pressEvent && props.linkTextStyle,
  ];
  return (
    <Span key={index} {...(pressEvent && linkProps(pressEvent))} style={scaleTextStyle(withRealBold(style))}>
      {spanText(element)}
    </Span>
  );
}

const styles = StyleSheet.create({ span: { fontSize: 14, lineHeight: 22, letterSpacing: -0.21 } });
