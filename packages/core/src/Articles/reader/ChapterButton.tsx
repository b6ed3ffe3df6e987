import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';

interface ChapterButtonProps {
  isLast: boolean;
  onNext: () => void;
  onFinish: () => void;
  nextID: string;
}

/** The button at the end of a chapter: opens the next one or, in the last one, finishes the article. */
export function ChapterButton({ isLast, onNext, onFinish, nextID }: ChapterButtonProps) {
  const formatMessage = useFormatMessage();
  return isLast ? (
    <TemplateButton
      title={`${formatMessage({ id: 'articles.article.finish', defaultMessage: 'Finish!' })} 🎉`}
      testID="articleFinishButton"
      onPress={onFinish}
    />
  ) : (
    <TemplateButton title={formatMessage({ id: '_common.next', defaultMessage: 'Next' })} testID={nextID} onPress={onNext} />
  );
}
