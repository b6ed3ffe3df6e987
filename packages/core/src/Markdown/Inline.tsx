/*
 * Turns the inline tokens of Markdown into nested `Text` elements. Tokens with children go through
 * `Inline` again, so bold words inside a link take on both styles.
 */
import { isSafeLink } from '@kelvo/platform/links';
import { noSmearedBold } from '@kelvo/pralix';
import { type MarkdownStyles } from '@kelvo/theme';
import { type Token, type Tokens } from 'marked';
import { Text } from 'react-native';

interface InlineProps {
  tokens: readonly Token[];
  styles: MarkdownStyles;
  onLinkPress: (url: string) => void;
}

/** Draws the inline tokens of a line. React Native's own `Text` inherits the font size of the line, unlike the app's `Text`. */
export function Inline({ tokens, styles, onLinkPress }: InlineProps) {
  // A token without children shows its `text`, or its source if it has none.
  const inner = (token: Token) =>
    'tokens' in token && token.tokens?.length ? (
      <Inline tokens={token.tokens} styles={styles} onLinkPress={onLinkPress} />
    ) : (
      String('text' in token ? token.text : token.raw)
    );
  return tokens.map((token, index) => {
    switch (token.type) {
      case 'br':
        return '\n';
      case 'link': {
        const { href } = token as Tokens.Link;
        // A refused address leaves the words and their style in place, but without the role and
        // the press handler.
        const press = isSafeLink(href) ? { role: 'link' as const, onPress: () => onLinkPress(href) } : {};
        return (
          <Text key={index} {...press} style={styles.link}>
            {inner(token)}
          </Text>
        );
      }
      case 'strong':
      case 'em':
        return (
          <Text key={index} style={[noSmearedBold, styles[token.type]]}>
            {inner(token)}
          </Text>
        );
      case 'del':
        return (
          <Text key={index} style={{ textDecorationLine: 'line-through' }}>
            {inner(token)}
          </Text>
        );
      // HTML and inline code end here too. Their content is passed as a string, so tags appear as
      // typed.
      default:
        return <Text key={index}>{inner(token)}</Text>;
    }
  });
}
