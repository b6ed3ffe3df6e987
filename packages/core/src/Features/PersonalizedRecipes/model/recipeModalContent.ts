/*
 * Maps the type of a recipe notice to what its screen shows: translated texts, a drawing and a
 * test id. The table holds message ids instead of texts, and getRecipeModalContent translates them
 * on each call with the formatter it is given. The button text is the same for all notices.
 */
import { type Drawing } from '../../../Images';
import { AfterQuestionnaireFilters, FlareUpNotice, PostFlareUpNotice } from '../../../Images/Recipe';
import { type FormatMessage, type MessageId } from '../../../Language';
import { testIds } from '../testIds';

interface RecipeModalContent {
  title: string;
  text: string;
  buttonText: string;
  svg: Drawing;
  testId: string;
}

/**
 * Tied to the keys of the test ids, so that a misspelt control in the table fails the type check.
 */
type Control = keyof typeof testIds.RecipeModals;

/**
 * Keyed by any string, with `undefined` in the value type, so that the compiler demands the check
 * for a missing entry.
 */
const contents: Record<string, { title: MessageId; text: MessageId; svg: Drawing; control: Control } | undefined> = {
  showIntroToFiltersModal: {
    title: 'recipe.modal.afterQuestionnaire.title',
    text: 'recipe.modal.afterQuestionnaire.text',
    svg: AfterQuestionnaireFilters,
    control: 'afterT0Questionnaire',
  },
  showPostFlareUpInfoModal: {
    title: 'recipe.modal.postFlareUp.title',
    text: 'recipe.modal.postFlareUp.text',
    svg: PostFlareUpNotice,
    control: 'postFlareUpPersonalization',
  },
  showSymptomFlareUpInfoModal: {
    title: 'recipe.modal.flareUp.title',
    text: 'recipe.modal.flareUp.text',
    svg: FlareUpNotice,
    control: 'flareUpPersonalization',
  },
};

/** Returns `undefined` for a notice that this app doesn't know. */
export function getRecipeModalContent(modalType: string, formatMessage: FormatMessage): RecipeModalContent | undefined {
  const content = contents[modalType];
  if (!content) {
    return undefined;
  }
  const { title, text, svg, control } = content;
  return {
    title: formatMessage({ id: title }),
    text: formatMessage({ id: text }),
    buttonText: formatMessage({ id: '_common.okay', defaultMessage: 'Okay' }),
    svg,
    testId: testIds.RecipeModals[control],
  };
}
