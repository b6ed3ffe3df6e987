/*
 * Shows one of several notices, chosen by the modalType route parameter. The same value selects
 * the content and is reported through updateModalStatus, so the notice that is shown and the one
 * that is reported can't differ.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { ModalCard } from '../../../UI/modals';
import { type RecipeModalType, useRecipeModals } from '../hooks/useRecipeModals';
import { getRecipeModalContent } from '../model/recipeModalContent';

/**
 * The type of notice is required, as the screen has no default for it.
 */
type Routes = { RecipeFilterReminderModal: { modalType: RecipeModalType } };

/** Tells the user what has changed in the selection of recipes. */
export function RecipeFilterReminderModal() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { modalType } = useRoute<RouteProp<Routes, 'RecipeFilterReminderModal'>>().params;
  const { updateModalStatus } = useRecipeModals();
  // Reports when the notice opens, not when its button is pressed. If the screen gets another
  // modalType while it stays mounted, that one is reported too.
  useEffect(() => {
    updateModalStatus(modalType);
  }, [modalType, updateModalStatus]);
  const content = getRecipeModalContent(modalType, formatMessage);
  // A type without content renders nothing, but the effect above still reports it.
  return content ? (
    <ModalCard isTall svg={content.svg} title={content.title} text={content.text}>
      <TemplateButton
        title={content.buttonText}
        testID={content.testId}
        onPress={() => {
          navigation.goBack();
        }}
      />
    </ModalCard>
  ) : null;
}
