/*
 * Provides two cards of equal height that can take each other's place: a pressable suggestion with
 * a picture, and a plain message for when there is no suggestion. Neither holds state; what they
 * show follows from their props. The first has a loading form that keeps its size, so the layout
 * doesn't jump when the content arrives.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { MedalGold } from '../../Images/Achievements';
import { Button } from '../../UI/buttons';
import { CachedImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { Loading } from '../../UI/loading';

interface ActivityCardProps {
  /**
   * While this is missing, a grey square of the same size takes its place, even if loading is
   * over.
   */
  image?: string;
  title?: string;
  onPress?: () => void;
  /**
   * Disables the button, and replaces the picture with the grey square and the title with a
   * spinner.
   */
  loading?: boolean;
  /**
   * Applied last, so it can override the height, the corners and the white background.
   */
  style?: StyleProp<ViewStyle>;
}

/** A suggestion with a picture. */
export function ActivityCard({ image, title, onPress, loading = false, style }: ActivityCardProps) {
  const { colors } = getTheme();
  return (
    <Button
      testID="activity_card"
      activeOpacity={1}
      disabled={loading}
      onPress={onPress}
      style={[styles.activity, { backgroundColor: colors.white }, style]}
    >
      {loading || !image ? (
        <View style={[styles.picture, { backgroundColor: colors.lightGrey }]} />
      ) : (
        <CachedImage uri={image} contentFit="cover" style={styles.picture} />
      )}
      <View style={styles.title}>
        {loading ? (
          <Loading color={colors.primary} />
        ) : (
          <Text numberOfLines={2} style={styles.centred}>
            {title}
          </Text>
        )}
      </View>
    </Button>
  );
}

interface CompletedArticleProps {
  title: string;
  subtitle?: string;
  /** Shown instead of the medal. */
  picture?: ReactNode;
  /** Shown instead of the subtitle. */
  children?: ReactNode;
}

/** Shown instead of a suggestion when there is none. */
export function CompletedArticle({ title, subtitle, picture, children }: CompletedArticleProps) {
  // The ?? operators fall back on null and undefined alone. A caller that passes false, for
  // example from a condition with &&, gets neither its own content nor the medal or subtitle.
  return (
    <View testID="completed_article" style={styles.completed}>
      {picture ?? <MedalGold width={56} height={56} />}
      <View style={styles.texts}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.heading, { fontFamily: getTheme().fonts.semibold }]}>
          {title}
        </Text>
        {children ?? (
          <Text type="small" numberOfLines={3} maxFontSizeMultiplier={1.2} style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * Also the width of the picture, which is therefore square. Text has to fit: a heading line of 22
 * and three subtitle lines of 16 take 70 of the 98, and the limits on font scaling keep large
 * system fonts from outgrowing the rest.
 */
const HEIGHT = 98;

const styles = StyleSheet.create({
  activity: { height: HEIGHT, borderRadius: 20, overflow: 'hidden', flexDirection: 'row' },
  picture: { width: HEIGHT, height: HEIGHT },
  title: { flex: 1, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  completed: {
    height: HEIGHT,
    borderRadius: 16,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  texts: { flex: 1, minWidth: 0 },
  heading: { color: 'white', fontSize: 16, lineHeight: 22 },
  subtitle: { color: 'white', fontSize: 12, lineHeight: 16 },
});
