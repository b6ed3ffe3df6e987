/*
 * Draws a card with a small picture and a title for something that a chapter links to. The tagged
 * union `CardContent` lets one component serve the three kinds of link, and `titleOf` evens out
 * their different title fields. The card doesn't navigate itself: the caller builds the content
 * and passes the matching action as `onCardPress`.
 */
import { TouchableBreath } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { resizedCloudinaryImage, ServerImage } from '../../UI/pictures';
import { ColorText } from '../../UI/markup';
import { type ArticleSummary } from '../articleRecord';

/**
 * `as const` keeps the literal types, without which these values wouldn't fit the `contentType` of
 * `CardContent`.
 */
export const CardContentTypes = { recipe: 'recipe', recipeList: 'recipeList', linkedArticle: 'linkedArticle' } as const;

/**
 * The fields that a recipe and a list of recipes have in common, which is all the card needs.
 */
interface Dishes {
  id: number;
  name: string;
  image?: string | null;
}

export type CardContent =
  | { contentType: 'recipe'; content: Dishes }
  | { contentType: 'recipeList'; content: Dishes }
  | { contentType: 'linkedArticle'; content?: ArticleSummary };

/**
 * A linked article has a `title`, the other kinds have a `name`. Missing content gives an empty
 * title instead of an error.
 */
const titleOf = (card: CardContent) => (card.contentType === 'linkedArticle' ? card.content?.title : card.content?.name) ?? '';

/** A card in a chapter that links to a recipe, to a list of recipes or to another article. */
export function ArticleRecipeCard({ cardContent, onCardPress }: { cardContent: CardContent; onCardPress: () => void }) {
  const { colors, fonts } = getTheme();
  // `content` may be undefined for a linked article, in which case the test ID ends with the
  // underscore and the picture stays a plain skeleton-coloured area.
  const { contentType, content } = cardContent;
  return (
    <TouchableBreath
      activeOpacity={0.8}
      testID={`${contentType}Card_${content?.id ?? ''}`}
      onPress={() => {
        // Called without arguments, so the press event doesn't reach the caller's function.
        onCardPress();
      }}
      style={[styles.card, { backgroundColor: colors.white }]}
    >
      <View aria-hidden style={[styles.picture, { backgroundColor: colors.skeleton }]}>
        {content?.image ? (
          <ServerImage source={resizedCloudinaryImage({ url: content.image, width: 80 })} contentFit="cover" style={styles.fill} />
        ) : null}
      </View>
      <View style={styles.title}>
        <ColorText regularTextStyle={[styles.text, { color: colors.dusk, fontFamily: fonts.semibold }]}>{titleOf(cardContent)}</ColorText>
      </View>
    </TouchableBreath>
  );
}

/**
 * `picture` has no height because the row stretches it to the height of the card, which grows
 * beyond 78 with a long title. Its width matches the 80 requested from the image service, and
 * `overflow` clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: '91.5%',
    minHeight: 78,
    flexDirection: 'row',
    alignSelf: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.12)',
  },
  picture: { width: 80 },
  fill: { flex: 1 },
  title: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  text: { fontSize: 16, lineHeight: 22 },
});
