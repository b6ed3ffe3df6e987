import { useCurrentProgram } from '../../Account';
import { useFormatMessage } from '../../Language';
import { isTakeway } from '../articleRecord';
import { ArticleWebView } from './ArticleWebView';
import { type CarouselItem } from './CarouselArticleContainer';

/** A chapter as a web page. The chapter with the takeaways has no links to recipes or other articles. */
export function CarouselTextItem({ chapter, index, isLast, onNext, onFinish }: CarouselItem) {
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
