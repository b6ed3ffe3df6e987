import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useState } from 'react';

import { type Course, type PhaseArticle } from '../../../Api';
import { ArticleTypes, getCourseStatus, navigateToArticle } from '../../../Articles';
import { ScreenNames } from '../../../Routes';
import { OfflineWarning } from '../../../UI/overlays';
import { Accordion } from '../frame/Accordion';
import { ArticleCards } from '../frame/ArticleCards';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';
import { useCourse } from './useCourse';

interface CourseContainerProps {
  course: Course;
  /** The initial state. */
  state?: 'open' | 'closed';
  programId: number;
}

export function CourseContainer({ course: listed, state = 'closed', programId }: CourseContainerProps) {
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const [isOpen, setOpen] = useState(state === 'open');
  const { course, isLoading, retry, refetch } = useCourse(listed, isOpen);
  useRefetchOnFocus(refetch, isOpen);
  const { id, title, subtitle, articles = [] } = course;
  const open = (article: PhaseArticle) => {
    if (programId && article.id) {
      const params = { articleId: article.id, programId, originProgramId: programId, article };
      navigateToArticle({ article, programId, navigation, noResultCallback: () => navigation.navigate(ScreenNames.ArticleV2, params) });
    }
  };
  return (
    <Accordion
      config="course"
      testID={`course_${id}`}
      title={title}
      subTitle={subtitle}
      status={getCourseStatus(course)}
      type={articles.some(({ type }) => type === ArticleTypes.questionnaire) ? 'questionnaire' : 'article'}
      isLoading={isLoading}
      isOpen={isOpen}
      onToggle={() => {
        setOpen(!isOpen);
      }}
    >
      {retry && articles.length === 0 ? <OfflineWarning onRetry={retry} /> : <ArticleCards articles={articles} onPress={open} />}
    </Accordion>
  );
}
