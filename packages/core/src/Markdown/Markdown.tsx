/*
 * Splits a Markdown text into block tokens with the lexer of `marked` and draws them as React
 * Native views. `draw` handles a block, and `line` passes its words to `Inline`. Quotes and lists
 * call `draw` again for their content, which lets blocks nest to any depth. No HTML is produced on
 * the way.
 */
import { openLink } from '@kelvo/platform/links';
import { type MarkdownStyles } from '@kelvo/theme';
import { lexer, type Token, type Tokens } from 'marked';
import { useMemo, type ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { Text } from '../UI/text';
import { Inline } from './Inline';

export interface MarkdownProps {
  /**
   * Has to be one string, because the lexer gets it as it is. Text and an expression side by side
   * in JSX would make an array.
   */
  children: string;
  /** From the theme's `markdownStyles`. */
  styles: MarkdownStyles;
  onLinkPress?: (url: string) => void;
}

type Draw = (token: Token, index: number) => ReactNode;

/** Shows a document. HTML in it is shown as text and never runs. */
export function Markdown({ children, styles, onLinkPress = (url) => void openLink(url) }: MarkdownProps) {
  // Parses again only when the text changes, not when the styles or the callback do.
  const tokens = useMemo(() => lexer(children), [children]);
  const line = (content: Token, style?: TextStyle) => (
    <Text style={[styles.text, style]}>
      <Inline tokens={tokensOf(content)} styles={styles} onLinkPress={onLinkPress} />
    </Text>
  );

  // `index` is the position among the siblings and serves as the key. It starts at 0 again inside
  // each quote or list item.
  const draw: Draw = (token, index) => {
    switch (token.type) {
      case 'space':
      // Blank space and link definitions have nothing to show; the lexer has already put the
      // addresses into the links.
      case 'def':
        return null;
      case 'heading': {
        // Markdown has six levels, but the styles are used up to `h5`: a heading of depth 6 looks
        // like `h5` and keeps its `aria-level` of 6. A heading that opens its container gets no
        // margin above.
        const { depth } = token as Tokens.Heading;
        return (
          <View key={index} role="heading" aria-level={depth} style={[own.heading, index === 0 && own.first]}>
            {line(token, styles[`h${Math.min(depth, 5)}`])}
          </View>
        );
      }
      case 'list':
        return <List key={index} list={token as Tokens.List} styles={styles} draw={draw} />;
      case 'blockquote':
        return (
          <View key={index} style={own.quote}>
            {(token as Tokens.Blockquote).tokens.map(draw)}
          </View>
        );
      case 'hr':
        return <View key={index} style={own.rule} />;
      // The text of a list item. It has no margin below, unlike a paragraph.
      case 'text':
        return <View key={index}>{line(token)}</View>;
      // Paragraphs come here, and so do blocks without a case of their own, such as code and HTML,
      // for which `tokensOf` makes a text token.
      default:
        return (
          <View key={index} style={own.paragraph}>
            {line(token)}
          </View>
        );
    }
  };
  return <View>{tokens.map(draw)}</View>;
}

/** The inline tokens of a block. A block without any, such as code, becomes a single text token. */
const tokensOf = (token: Token): Token[] =>
  'tokens' in token && token.tokens
    ? token.tokens
    : [{ type: 'text', raw: token.raw, text: 'text' in token ? String(token.text) : token.raw }];

/**
 * Gets `draw` from `Markdown`, so nested blocks keep the same styles and link handler.
 */
function List({ list, styles, draw }: { list: Tokens.List; styles: MarkdownStyles; draw: Draw }) {
  // Only the first number of the source counts, and the items go on from there: a list that starts
  // at 7 shows 7, 8, 9.
  const first = Number(list.start || 1);
  return (
    <View role="list" style={own.paragraph}>
      {list.items.map((item, index) => (
        <View key={index} role="listitem" style={[own.item, styles.listItem]}>
          {list.ordered ? (
            <Text style={[styles.text, own.number, styles.listItemNumber]}>{first + index}.</Text>
          ) : (
            <View style={[own.bullet, styles.listItemBullet]} />
          )}
          <View style={[own.content, styles.listItemContent]}>{item.tokens.map(draw)}</View>
        </View>
      ))}
    </View>
  );
}

const own = StyleSheet.create({
  heading: { marginTop: 16, marginBottom: 8 },
  first: { marginTop: 0 },
  paragraph: { marginBottom: 12 },
  item: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 6 },
  bullet: { marginTop: 9 },
  number: { marginRight: 8, minWidth: 'auto' }, // keeps the dot on the same line as the number
  content: { flex: 1 },
  quote: { borderLeftWidth: 3, borderLeftColor: '#dddddd', paddingLeft: 12, marginBottom: 12 },
  rule: { height: 1, backgroundColor: '#dddddd', marginVertical: 16 },
});
