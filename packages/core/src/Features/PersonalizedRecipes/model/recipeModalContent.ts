import { type Drawing } from '../../../Images';
import { AfterQuestionnaireFilters, FlareUpNotice, PostFlareUpNotice } from '../../../Images/Recipe';
import { type FormatMessage, type MessagesOf } from '../../../Language';
import { testIds } from '../testIds';

interface RecipeModalContent {
  title: string;
  text: string;
  buttonText: string;
  svg: Drawing;
  testId: string;
}

type Names = 'afterQuestionnaire' | 'postFlareUp' | 'flareUp';
type Control = keyof typeof testIds.RecipeModals;

const contents: Record<string, { texts: Names; svg: Drawing; control: Control } | undefined> = {
  showIntroToFiltersModal: { texts: 'afterQuestionnaire', svg: AfterQuestionnaireFilters, control: 'afterT0Questionnaire' },
  showPostFlareUpInfoModal: { texts: 'postFlareUp', svg: PostFlareUpNotice, control: 'postFlareUpPersonalization' },
  showSymptomFlareUpInfoModal: { texts: 'flareUp', svg: FlareUpNotice, control: 'flareUpPersonalization' },
};

/** None for a notice that this app doesn't know. */
export function getRecipeModalContent(modalType: string, formatMessage: FormatMessage): RecipeModalContent | undefined {
  const content = contents[modalType];
  if (!content) {
    return undefined;
  }
  const { texts, svg, control } = content;
  const text = (name: MessagesOf<`recipe.modal.${Names}.`>) => formatMessage({ id: `recipe.modal.${texts}.${name}` });
  return {
    title: text('title'),
    text: text('text'),
    buttonText: formatMessage({ id: '_common.okay', defaultMessage: 'Okay' }),
    svg,
    testId: testIds.RecipeModals[control],
  };
}
