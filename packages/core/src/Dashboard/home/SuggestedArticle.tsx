/*
 * Shows the next step of a program under a label. `useSuggestedArticle` supplies the article and
 * the loading state, and `NextStep` turns them into one of several cards. Opening an article
 * navigates to it and reports an analytics event.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';

import { ArticleTypes, navigateToArticle } from '../../Articles';
import { ArticleCard } from '../../Articles/components';
import { useFormatMessage, useIntl } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';
import { ActivityCard, CompletedArticle } from './activityCards';
import { useSuggestedArticle } from './useSuggestedArticle';

/**
 * Accepts numbers and numeric text: "12" gives 12, while undefined and "abc" give 0.
 */
const numberOr0 = (value: unknown): number => Number(value) || 0;

/** The next step of the program, or a congratulation when there is none. */
export function SuggestedArticle({ programId }: { programId: number }) {
  const formatMessage = useFormatMessage();
  // Upper case depends on the language: in Turkish, "i" becomes "İ".
  const { locale } = useIntl();
  return (
    <View style={styles.block}>
      <Text type="small" maxFontSizeMultiplier={1} style={styles.label}>
        {formatMessage({ id: 'homescreen.nextstep.title' }).toLocaleUpperCase(locale)}
      </Text>
      <NextStep programId={programId} />
    </View>
  );
}

/**
 * The order of the checks matters. A missing article means that all steps are done only after
 * loading and errors have been ruled out.
 */
function NextStep({ programId }: { programId: number }) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { article, state, isLoading, retry } = useSuggestedArticle(programId);
  if (isLoading) {
    return <ActivityCard loading />;
  }
  // `retry` is both the sign of a failed download and the function that repeats it.
  if (retry) {
    return (
      <CompletedArticle
        title={formatMessage({ id: 'articles.offlineWarning.downloadError' })}
        picture={<Icon name="wifi" size={40} color="white" />}
      >
        <Button testID="suggested_article_retry" style={styles.retry} hitSlop={6} onPress={retry}>
          <Text type="small" maxFontSizeMultiplier={1} style={[styles.retryText, { fontFamily: getTheme().fonts.semibold }]}>
            {formatMessage({ id: '_common.retry' })}
          </Text>
        </Button>
      </CompletedArticle>
    );
  }
  // The whole program is done, whereas a missing article below means only that nothing is left to
  // do at the moment.
  if (state === 'isCompleted') {
    return (
      <CompletedArticle
        title={formatMessage({ id: 'Dashboard.activities.programcompleted.title' })}
        subtitle={formatMessage({ id: 'Dashboard.activities.programcompleted.text' })}
      />
    );
  }
  if (!article) {
    return (
      <CompletedArticle
        title={formatMessage({ id: 'dashboard.activities.allIdleTasksCompleted' })}
        subtitle={formatMessage({ id: 'dashboard.activities.checkoutTheFeed' })}
      />
    );
  }
  // Navigation comes first and the event isn't awaited, so analytics can't delay the opening.
  const open = () => {
    navigateToArticle({ article, programId, navigation });
    void fireEvent({ name: 'open_dashboard_article' });
  };
  // The defaults replace undefined but not null, hence the further fallbacks for the picture
  // below.
  const { id, type = ArticleTypes.text, title = '', image, video_thumbnail: thumbnail, duration, progress } = article;
  if (type === ArticleTypes.questionnaire) {
    return <ActivityCard image={image ?? ''} title={title} onPress={open} />;
  }
  // A video prefers its thumbnail and falls back to the image, then to an empty string. A progress
  // of 0.5 still counts as "available"; only 1 is "completed".
  return (
    <ArticleCard
      id={id}
      title={title}
      type={type}
      duration={numberOr0(duration)}
      progress={numberOr0(progress)}
      image={(type === ArticleTypes.video && thumbnail) || image || ''}
      status={progress === 1 ? 'completed' : 'available'}
      onPress={open}
    />
  );
}

/**
 * The retry button is 32 high, and its `hitSlop` of 6 above and below extends the touch area to
 * 44.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, gap: 8 },
  label: { color: 'white' },
  retry: { alignSelf: 'flex-start', minHeight: 32 },
  retryText: { color: 'white', textDecorationLine: 'underline' },
});
