/*
 * Shows a dialog with two choices, whose actions both come from a navigation hook. Opening it also
 * reports this reminder through updateModalStatus, the same function the other recipe notices use.
 */
import { useEffect } from 'react';

import { BeforeQuestionnaireFilters } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../UI/buttons';
import { ModalCard } from '../../../UI/modals';
import { useRecipeModals } from '../hooks/useRecipeModals';
import { usePreQuestionnaireRecipeNavigation } from '../hooks/useRecipeNavigation';
import { testIds } from '../testIds';

/**
 * A shortcut to the group of test ids that both buttons below use.
 */
const ids = testIds.RecipeModals;

/** Asks the user to complete the questionnaire, which personalises the recipes. */
export function PreQuestionnaireRecipeModal() {
  const formatMessage = useFormatMessage();
  const { updateModalStatus } = useRecipeModals();
  const { onClose, onSelect } = usePreQuestionnaireRecipeNavigation();
  // Reports on mount and not in the button handlers, so the reminder counts as shown however the
  // user leaves it, for example with the system's back gesture. The effect runs again if
  // updateModalStatus changes identity, so the hook should keep that function stable.
  useEffect(() => {
    updateModalStatus('showCompleteT0ReminderModal');
  }, [updateModalStatus]);
  return (
    <ModalCard
      isTall
      svg={BeforeQuestionnaireFilters}
      title={formatMessage({ id: 'recipe.modal.beforeQuestionnaire.title' })}
      text={formatMessage({ id: 'recipe.modal.beforeQuestionnaire.text' })}
    >
      <TemplateButton
        title={formatMessage({ id: 'recipe.modal.beforeQuestionnaire.select' })}
        testID={ids.beforeT0QuestionnaireSelect}
        onPress={onSelect}
      />
      <TemplateTextButton
        title={formatMessage({ id: 'recipe.modal.beforeQuestionnaire.dismiss' })}
        testID={ids.beforeT0QuestionnaireDismiss}
        onPress={onClose}
      />
    </ModalCard>
  );
}
