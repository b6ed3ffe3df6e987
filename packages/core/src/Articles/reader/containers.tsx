import { ArticleTypes } from '../articleTypes';
import { type ArticleContainerProps, CarouselArticleContainer } from './CarouselArticleContainer';
import { CarouselIntro } from './CarouselIntro';
import { CarouselSliderItem } from './CarouselSliderItem';
import { CarouselTextItem } from './CarouselTextItem';
import { CarouselVideoIntro } from './CarouselVideoIntro';
import { isArticle, isChapter } from './kinds';

export function TextArticleContainer(props: ArticleContainerProps) {
  const { article } = props;
  return (
    <CarouselArticleContainer
      {...props}
      renderIntroItem={(onOpen) => isArticle(article) && <CarouselIntro article={article} onOpen={onOpen} />}
      renderCarouselItem={(item) => <CarouselTextItem {...item} />}
    />
  );
}

export function VideoArticleContainer(props: ArticleContainerProps) {
  const { article, onFinish } = props;
  return (
    <CarouselArticleContainer
      {...props}
      renderIntroItem={(onOpen) => isArticle(article) && <CarouselVideoIntro article={article} onOpen={onOpen} onFinish={onFinish} />}
      renderCarouselItem={(item) => <CarouselTextItem {...item} />}
    />
  );
}

export function SliderArticleContainer(props: ArticleContainerProps) {
  const { article } = props;
  return (
    <CarouselArticleContainer
      {...props}
      renderCarouselItem={(item) => {
        const { chapter, ...rest } = item;
        if (!isArticle(article) && article.type !== ArticleTypes.slider) {
          return null;
        }
        return isChapter(chapter) ? (
          <CarouselSliderItem {...rest} title={article.title ?? ''} heading={chapter.title} content={chapter.text} image={chapter.image} />
        ) : (
          <CarouselTextItem {...item} />
        );
      }}
    />
  );
}
