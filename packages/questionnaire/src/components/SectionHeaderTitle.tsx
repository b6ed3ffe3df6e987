import { useSectionRoute } from '../flow/useSectionRoute';
import { SectionTitle } from './SectionTitle';

/** The header title on a section's intro and outro. */
export function SectionHeaderTitle() {
  const { screen, section, nextQuestionSlug } = useSectionRoute();
  return section && <SectionTitle section={section} slug={nextQuestionSlug} screen={screen} />;
}
