import { getTheme } from '@kelvo/theme';
import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pager, type SnapHandle } from '../../UI/pager';
import { ArticleTypes } from '../articleTypes';
import { ArticleHeader } from '../components/ArticleHeader';
import { QuizBottomSheet } from '../quiz/QuizBottomSheet';
import { type Chapter, isArticle, type ShownArticle } from './kinds';

export interface ArticleContainerProps {
  article: ShownArticle;
  onGoBack: () => void;
  onFinish: () => void;
}

/** A chapter, and the callbacks to continue from it. */
export interface CarouselItem {
  chapter: Chapter;
  index: number;
  isLast: boolean;
  onNext: () => void;
  onFinish: () => void;
}

interface CarouselProps extends ArticleContainerProps {
  renderIntroItem?: (onOpen: () => void) => ReactNode;
  renderCarouselItem: (item: CarouselItem) => ReactNode;
}

type Mode = 'intro' | 'carousel' | 'quiz';

const doNothing = () => undefined;

/** Pages through an article: an optional intro, then the chapters, and a quiz that opens over the last chapter. */
export function CarouselArticleContainer({ article, renderIntroItem, renderCarouselItem, onGoBack, onFinish }: CarouselProps) {
  const { id, type, chapters, quiz } = article;
  const [mode, setMode] = useState<Mode>(renderIntroItem ? 'intro' : 'carousel');
  const [index, setIndex] = useState(0);
  const pager = useRef<SnapHandle>(null);
  const last = chapters ? chapters.length - 1 : 0;
  const isOnLast = index === last;

  // Opens the quiz each time the user reaches the last chapter, also if the article has only one.
  const due = isOnLast && quiz?.length ? quiz : undefined;
  const [offered, setOffered] = useState<typeof due>();
  if (due !== offered) {
    setOffered(due);
    if (due) {
      setMode('quiz');
    }
  }

  const goBack = () => {
    if (index > 0) {
      pager.current?.snapPrevious();
    } else if (mode !== 'carousel' || !renderIntroItem) {
      onGoBack();
    } else {
      setMode('intro');
    }
  };
  /** The page that the user sees. It changes before `index`, because the new page's buttons already work while the pages are moving. */
  const seen = useRef(0);
  const latest = useRef({ last, onGoBack, onFinish });
  useEffect(() => {
    latest.current = { last, onGoBack, onFinish };
  });
  // These functions never change, so that the memoised chapters don't re-render with every page change.
  const goOn = useCallback(() => pager.current?.snapNext(), []);
  const finish = useCallback(() => {
    const now = latest.current;
    (seen.current === now.last ? now.onFinish : now.onGoBack)();
  }, []);

  const showsIntro = mode === 'intro' && renderIntroItem;
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <ArticleHeader progress={(index * 100) / last} onBackButtonPress={goBack} onRightButtonPress={onGoBack} />
      {showsIntro
        ? renderIntroItem(() => {
            setMode('carousel');
          })
        : isArticle(article) && (
            <Pager
              ref={pager}
              count={article.chapters.length}
              onBeforeSnap={(page) => {
                seen.current = page;
              }}
              onSnap={setIndex}
              renderPage={(page) => {
                const chapter = article.chapters[page];
                return chapter && renderCarouselItem({ chapter, index: page, isLast: page === last, onNext: goOn, onFinish: finish });
              }}
            />
          )}
      {type === ArticleTypes.text && quiz && id && (
        <QuizBottomSheet
          isOpen={mode === 'quiz'}
          setQuizState={(isOpen) => {
            setMode((now) => (isOpen ? 'quiz' : now === 'quiz' ? 'carousel' : now));
          }}
          quiz={quiz}
          articleId={id}
          resetArticle={doNothing}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
