import { useCurrentProgram } from '../../Account';
import { useFormatMessage } from '../../Language';
import { isTakeway } from '../articleRecord';
import { ArticleWebView } from './ArticleWebView';
import { type Chapter } from './kinds';

export interface CarouselTextItemProps {
  chapter: Chapter;
  index: number;
  isLast: boolean;
  onNext: () => void;
  onFinish: () => void;
}

/** A chapter as a web page. The summary leads nowhere else. */
export function CarouselTextItem({ chapter, index, isLast, onNext, onFinish }: CarouselTextItemProps) {
  const { programId } = useCurrentProgram();
  const formatMessage = useFormatMessage();
  const links = isTakeway(chapter)
    ? { title: formatMessage({ id: 'articles.article.takeawaysTitle' }) }
    : { title: chapter.title, recipeId: chapter.recipe, recipeListId: chapter.recipeList, linkedArticle: chapter.linkedArticle };
  return (
    <ArticleWebView
      {...links}
      testID={`articleSlide_${index}`}
      uri={chapter.url ?? ''}
      programId={programId}
      isLastChapter={isLast}
      onPressNext={onNext}
      onPressFinish={onFinish}
    />
  );
}
