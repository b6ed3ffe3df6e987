/*
 * Turns a list of articles into a column of cards, deriving each card's status from the article's
 * progress and handing the whole article back when its card is pressed.
 */
import { StyleSheet, View } from 'react-native';

import { type PhaseArticle } from '../../../Api';
import { ArticleTypes, isArticleCompleted } from '../../../Articles';
import { ArticleCard } from '../../../Articles/components';

interface ArticleCardsProps {
  articles: readonly PhaseArticle[];
  onPress: (article: PhaseArticle) => void;
}

/** The articles in an expanded row. */
export const ArticleCards = ({ articles, onPress }: ArticleCardsProps) => (
  <View style={styles.cards}>
    {articles.map((article) => {
      // For a video, `still` is preferred to `image`; a video without a still, or another type of
      // article, shows `image`.
      const { id, title = '', type, duration, isImportant, progress, image, video_thumbnail: still } = article;
      return (
        <ArticleCard
          key={id}
          {...{ id, title, type, duration, isImportant, progress }}
          image={(type === ArticleTypes.video && still) || image}
          status={isArticleCompleted(progress) ? 'completed' : 'available'}
          onPress={() => {
            onPress(article);
          }}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({ cards: { gap: 12, paddingTop: 8, paddingBottom: 16, paddingLeft: 28 } });
