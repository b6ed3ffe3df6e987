/*
 * Pages through the chapters of a stored article, records how far the user got, and finishes with
 * a rating. `SlideArticleScreenV2` looks the article up and `Slides` does the rest: the pager
 * reports the slide, the slide sets the index, and an effect records the progress. Finishing opens
 * the rating; a low one leads on to the feedback screen, whose callback closes the reader, while
 * others close it directly. Progress 1 is recorded only with a rating, not by reaching the last
 * slide.
 */
import { PREVIOUS_SUGGESTED_ARTICLE_READ } from '@kelvo/app-config/constants';
import { localDatabase, type Stored } from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { RoundCloseButton, TemplateButton } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { Pager, type SnapHandle } from '../../UI/pager';
import { patchArticleProgressInit } from '../articlesActions';
import { ArticleRating } from '../components/ArticleRating';
import { NotFound } from '../components/NotFound';
import { SkeletonPlaceholder } from '../components/SkeletonPlaceholder';
import { useStoredProgress } from '../hooks/useStoredProgress';
import { isArticleCompleted } from '../model/progress';
import { Ratings } from '../model/ratings';
import { QuizBottomSheet } from '../quiz/QuizBottomSheet';
import { ArticleSlide } from '../reader/ArticleSlide';

interface Params {
  articleId?: number;
  /** If omitted, the progress is not reported to the server. */
  programId?: number;
  /** The article was opened as a suggestion of the home screen. */
  fromDashboardScreen?: boolean;
  /**
   * Takes precedence over `programId` when closing, but isn't used for the feedback report.
   */
  originProgramId?: number;
}

/**
 * Gives null both when no such article is stored and when the lookup throws, so the caller has one
 * case to handle.
 */
function storedArticle(id: number): Stored<'Article'> | null {
  try {
    return localDatabase.objectForPrimaryKey('Article', id);
  } catch {
    return null;
  }
}

/** Returns a function that leads back to where the article was opened. */
function useClosing({ fromDashboardScreen = false, originProgramId, programId }: Params) {
  const navigation = useNavigation();
  return async () => {
    const program = originProgramId ?? programId;
    if (fromDashboardScreen) {
      // Awaited so that the mark is stored before the home screen shows again. A failed write is
      // ignored, as it must not keep the user from closing the article.
      await plainStore.set(PREVIOUS_SUGGESTED_ARTICLE_READ, 'true').catch(() => undefined);
      // Leaves the reader first, so that it doesn't remain in the history when the home screen is
      // opened.
      navigation.goBack();
      navigation.navigate(ScreenNames.Dashboard);
    } else if (program) {
      navigation.navigate(ScreenNames.ProgramV2, { programId: program });
    } else {
      navigation.goBack();
    }
  };
}

function Slides({ article, params }: { article: Stored<'Article'>; params: Params }) {
  const { programId } = params;
  const { id, title, chapters, quiz } = article;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const insets = useInsets();
  const pager = useRef<SnapHandle>(null);
  const close = useClosing(params);
  const record = useStoredProgress(article, programId);
  const [index, setIndex] = useState(0);
  const [hasQuiz, setQuiz] = useState(false);
  const [isRated, setRated] = useState(false);
  const count = chapters.length;
  const isLast = index === count - 1;

  // Of four slides, the second records 0.25 and the last 0.75; the first records nothing. After a
  // low rating `isRated` returns to false and this runs again with the last slide's value, though
  // 1 is already recorded. It therefore relies on `record` not lowering the progress.
  useEffect(() => {
    if (!isRated && index > 0) {
      record(Math.round((index / count) * 100) / 100);
    }
  }, [isRated, index, count, record]);

  const finish = () => {
    // An article that was completed before is closed without asking for another rating.
    if (isArticleCompleted(article.progress)) {
      void close();
    } else {
      setRated(true);
    }
  };
  // Runs when the feedback screen submits. It sends the reason as a second report, always with the
  // lowest rating, and closes the reader even if there is no program to report to.
  const sendFeedback = (feedback: string) => {
    if (programId) {
      dispatch(patchArticleProgressInit({ articleId: id, programId, progress: 1, rating: Ratings.bad, feedback }));
    }
    void close();
  };
  const rate = (rating: number) => {
    // Recorded before the feedback screen opens, so the rating and the completion are kept even if
    // the user gives no reason.
    record(1, { rating });
    if (rating === Ratings.bad || rating === Ratings.poor) {
      // Removes the rating from the reader, which stays mounted under the feedback screen and
      // would show it again on return.
      setRated(false);
      navigation.navigate(ScreenNames.ArticleFeedback, { articleId: id, onSubmit: sendFeedback });
    } else {
      void close();
    }
  };
  const label = isLast
    ? `${formatMessage({ id: 'articles.article.finish', defaultMessage: 'Finish!' })}  🎉`
    : formatMessage({ id: '_common.next', defaultMessage: 'Next' });
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <Pager
        ref={pager}
        count={count}
        onSnap={(slide) => {
          setIndex(slide);
          // The quiz opens whenever the pager settles on the last slide, so paging back and forth
          // opens it again.
          if (slide === count - 1 && quiz.length > 0) {
            setQuiz(true);
          }
        }}
        renderPage={(slide) => {
          const chapter = chapters[slide];
          return (
            chapter && (
              <ArticleSlide articleTitle={title} heading={chapter.title} content={chapter.text} image={chapter.image} index={slide} />
            )
          );
        }}
      />
      <View style={[styles.button, { paddingBottom: insets.bottom + 16 }]}>
        <TemplateButton
          title={label}
          testID="articleFinishButton"
          onPress={() => {
            if (isLast) {
              finish();
            } else {
              // Only moves the pager; the index, and with it the label and the progress, follows
              // through `onSnap`.
              pager.current?.snapNext();
            }
          }}
        />
      </View>
      <RoundCloseButton onPress={() => void close()} style={[styles.close, { top: insets.top + 12 }]} />
      <QuizBottomSheet isOpen={hasQuiz} setQuizState={setQuiz} quiz={quiz} articleId={id} resetArticle={() => undefined} />
      {isRated && (
        <ArticleRating
          onSelected={(rating) => {
            // This path records the rating and closes at once, whatever its value. Only `onClose`
            // goes through `rate` and can ask for a reason.
            record(1, { rating });
            void close();
          }}
          onClose={rate}
        />
      )}
    </View>
  );
}

/** Pages through an article that is stored on the phone, and asks the user to rate it. */
export function SlideArticleScreenV2() {
  const { params = {} } = useRoute<RouteProp<Record<string, Params | undefined>>>();
  const { articleId } = params;
  // The lookup runs once, on mounting. Undefined means that no id was given and keeps the
  // skeleton, while null means that the lookup found nothing and shows `NotFound`.
  const [article] = useState(() => (articleId ? storedArticle(articleId) : undefined));
  if (article === undefined) {
    return (
      <View style={styles.waiting}>
        <SkeletonPlaceholder />
      </View>
    );
  }
  return article ? <Slides article={article} params={params} /> : <NotFound />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
  button: { paddingHorizontal: 16, paddingTop: 8 },
  close: { position: 'absolute', right: 16 },
});
