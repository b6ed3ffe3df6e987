// Draws the markup of the app's texts and of the server's: with alignment, sizes and links that have an address. The smaller renderer in
// pralix/src/ColorText.tsx draws a text as one run; both read the tags with pralix/src/markup.

import { ColorTextFormatting, InlinePicture, isPicture, linkProps, noSmearedBold, spanText, type ColorTextElement } from '@kelvo/pralix';
import { isSafeLink } from '@kelvo/platform/links';
import { scaledText } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { Platform, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { getGroups } from './groups';
import { spanStyle, type TextLayers } from './layers';
import { getStructuredText, type MarkupBindings } from './passes';

export interface ColorTextProps extends MarkupBindings, TextLayers {
  /** The text with its markup; anything but a text counts as an empty one. */
  children?: unknown;
  style?: StyleProp<ViewStyle>;
  /** For the lines as a whole. Their size is set by `regularTextStyle` and `coloredTextStyle`. */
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

/** Handlers and pictures are bound to the text they came with: only another text, and so another instance, brings others. */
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
    <Text key={index} {...(isLink && linkProps(pressOf(element, props.openURL)))} style={scaledText(spanStyle(element, props))}>
      {spanText(element)}
    </Text>
  );
}

/** A link with an address opens it, and only where our links may lead; the others call their handler. */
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
    // The browser would keep each line at least as high as the run's own: the spans alone set the height.
    ...(Platform.OS === 'web' && { lineHeight: 0 }),
  },
});
