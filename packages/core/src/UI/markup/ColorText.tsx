// The full renderer for the markup in texts of the app and the server. The simpler one in pralix/src/ColorText.tsx supports no alignment,
// no font sizes and no links with a URL. Both parse the tags with pralix/src/markup.

import { ColorTextFormatting, InlinePicture, isPicture, linkProps, noSmearedBold, spanText, type ColorTextElement } from '@kelvo/pralix';
import { isSafeLink } from '@kelvo/platform/links';
import { scaleTextStyle } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { Platform, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { getGroups } from './groups';
import { spanStyle, type TextLayers } from './layers';
import { getStructuredText, type MarkupBindings } from './passes';

export interface ColorTextProps extends MarkupBindings, TextLayers {
  /** The text with its markup. Anything but a string is treated as an empty string. */
  children?: unknown;
  style?: StyleProp<ViewStyle>;
  /** Style of whole lines. It doesn't affect the font size, which `regularTextStyle` and `coloredTextStyle` set. */
  textStyle?: StyleProp<TextStyle>;
  openURL?: (url: string, link: ColorTextElement) => void;
}

/** Shows a text with our bracket markup, such as "[b]bold[/b]" or "[link]a link[/link]". What isn't markup is shown as it stands. */
export function ColorText({ children, style, ...layers }: ColorTextProps) {
  const text = typeof children === 'string' ? children : '';
  return (
    <View style={style}>
      <Runs key={text} text={text} {...layers} />
    </View>
  );
}

/** Parses the text once. New handlers and pictures are ignored until the text changes, which remounts this component. */
function Runs({ text, ...props }: { text: string } & ColorTextProps) {
  const [groups] = useState(() => getGroups(getStructuredText(text, props)));
  return groups.map(({ alignment, elements }, index) => (
    <Text
      key={index}
      style={[{ fontFamily: getTheme().fonts.regular }, props.textStyle, noSmearedBold, styles.run, { textAlign: alignment }]}
    >
      {elements.map((element, position) => renderTextElement(element, position, props))}
    </Text>
  ));
}

function renderTextElement(element: ColorTextElement, index: number, props: ColorTextProps) {
  if (isPicture(element)) {
    return <InlinePicture key={index} element={element} />;
  }
  const isLink = element.formatting === ColorTextFormatting.LINK;
  return (
    <Text key={index} {...(isLink && linkProps(pressOf(element, props.openURL)))} style={scaleTextStyle(spanStyle(element, props))}>
      {spanText(element)}
    </Text>
  );
}

/** The press handler of a link. A link with a URL opens it, if its scheme is safe; a link without one calls its own handler. */
function pressOf(link: ColorTextElement, openURL: ColorTextProps['openURL']): (() => void) | undefined {
  if (!link.url) {
    return link.pressEvent;
  }
  const url = link.url.replaceAll('"', '').trim();
  return openURL && isSafeLink(url) ? () => openURL(url, link) : undefined;
}

const styles = StyleSheet.create({
  run: {
    margin: 0,
    padding: 0,
    // Without this, browsers make each line at least as high as the line height of this element. Only the spans in it should count.
    ...(Platform.OS === 'web' && { lineHeight: 0 }),
  },
});
