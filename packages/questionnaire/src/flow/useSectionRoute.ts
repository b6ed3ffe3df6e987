import { useRoute } from '@react-navigation/native';

import { blockParams } from './events';
import { QuestionnaireScreenNames } from './screenNames';
import { useSection } from './useSection';

interface SectionParams {
  /** null on the outro of the last section. */
  nextQuestionSlug: string | null;
  previousQuestionSlug: string | null;
}

/** The section of the current route: on an intro, that of the next question; on an outro, that of the previous one. */
export function useSectionRoute() {
  const { name, params } = useRoute();
  const { nextQuestionSlug = null, previousQuestionSlug = null } = (params ?? {}) as Partial<SectionParams>;
  const section = useSection(name === QuestionnaireScreenNames.SectionIntro ? nextQuestionSlug : previousQuestionSlug);
  return { screen: name, nextQuestionSlug, previousQuestionSlug, section, sectionParams: section && blockParams(section.block) };
}
