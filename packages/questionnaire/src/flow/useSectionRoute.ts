import { useRoute } from '@react-navigation/native';

import { blockParams } from './events';
import { QuestionnaireScreenNames } from './screenNames';
import { useSection } from './useSection';

interface SectionParams {
  /** null on the outro of the last section. */
  nextQuestionSlug: string | null;
  previousQuestionSlug: string | null;
}

/** What the intro or the outro in front is about: the section of the question ahead, or of the one behind. */
export function useSectionRoute() {
  const { name, params } = useRoute();
  const { nextQuestionSlug = null, previousQuestionSlug = null } = (params ?? {}) as Partial<SectionParams>;
  const section = useSection(name === QuestionnaireScreenNames.SectionIntro ? nextQuestionSlug : previousQuestionSlug);
  return { screen: name, nextQuestionSlug, previousQuestionSlug, section, sectionParams: section && blockParams(section.block) };
}
