import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { Animated, Platform, ScrollView, StyleSheet, View } from 'react-native';

import { type Drawing } from '../../Images';
import { StarBlack, StarGold, StarGreen, StarSalmon, StarUnselected } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { BottomSheetTouchable, TemplateButton } from '../../UI/buttons';
import { Backdrop, Layer } from '../../UI/modals';
import { Text } from '../../UI/text';
import { type ContentType, ContentTypes, getArticleRatingDescription, getRatingArticleQuestionFromType, Ratings } from '../model/ratings';

export interface ArticleRatingProps {
  starCount?: number;
  contentType?: ContentType;
  /** Called with the rating so far when the user taps beside the card or goes back. */
  onSelected: (rating: number) => void;
  /** Called with the rating to send, or with 0 when the user skips it. */
  onClose: (rating: number) => void;
}

const stars: Record<number, Drawing | undefined> = {
  [Ratings.bad]: StarBlack,
  [Ratings.poor]: StarSalmon,
  [Ratings.good]: StarGold,
  [Ratings.great]: StarGold,
  [Ratings.excellent]: StarGreen,
};

/** Asks the user how they liked what they have just finished. */
export function ArticleRating({ starCount = 5, contentType = ContentTypes.article, onSelected, onClose }: ArticleRatingProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const [rating, setRating] = useState<number>(Ratings.noRating);
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number, done?: () => void) => {
    Animated.spring(scale, { toValue, useNativeDriver: Platform.OS !== 'web' }).start(done);
  };
  const question = formatMessage(getRatingArticleQuestionFromType(contentType));
  const Chosen = stars[rating] ?? StarGold;
  return (
    <Layer
      isVisible
      label={question}
      onBack={() => {
        onSelected(rating);
      }}
    >
      <Backdrop
        color={colors.blackOpacity40}
        onPress={() => {
          onSelected(rating);
        }}
      />
      <ScrollView style={[styles.card, { backgroundColor: colors.white }]} contentContainerStyle={styles.content}>
        <Text type="header4" role="heading" aria-level={1} style={styles.centred}>
          {question}
        </Text>
        <View style={styles.stars}>
          {Array.from({ length: starCount }, (_, index) => index + 1).map((star) => {
            const Star = star <= rating ? Chosen : StarUnselected;
            const state: object = { 'aria-pressed': star <= rating };
            return (
              <BottomSheetTouchable
                key={star}
                {...state}
                testID={`articleRatingStar_${star}`}
                accessibilityLabel={`${star}/${starCount}`}
                onPressIn={() => {
                  setRating(star);
                  springTo(1.2);
                }}
                onPressOut={() => {
                  springTo(1);
                }}
                // Screen readers only trigger `onPress`, not `onPressIn`.
                onPress={() => {
                  setRating(star);
                }}
              >
                <Animated.View style={{ transform: [{ scale }] }}>
                  <Star />
                </Animated.View>
              </BottomSheetTouchable>
            );
          })}
        </View>
        <Text aria-live="polite" style={styles.centred}>
          {formatMessage(getArticleRatingDescription(rating))}
        </Text>
        <TemplateButton
          title={formatMessage({ id: 'articles.rating.sendFeedback', defaultMessage: 'send feedback' })}
          testID="articleRatingButton"
          onPress={() => {
            onClose(rating);
          }}
        />
        <BottomSheetTouchable
          testID="articleRatingSkipButton"
          onPress={() => {
            onClose(Ratings.noRating);
          }}
          style={styles.skip}
        >
          <Text type="small" style={styles.upperCase}>
            {formatMessage({ id: 'articles.rating.skip', defaultMessage: 'Skip' })}
          </Text>
        </BottomSheetTouchable>
      </ScrollView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', top: '23%', left: 22, right: 22, maxHeight: '75%', borderRadius: 16 },
  content: { padding: 20, gap: 12 },
  centred: { textAlign: 'center' },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  skip: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  upperCase: { textTransform: 'uppercase' },
});
