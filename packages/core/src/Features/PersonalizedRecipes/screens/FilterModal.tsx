/*
 * Renders a dialog with a picture, an explanation and one button. It loads nothing and changes no
 * filter. The title and text are looked up by message id, with the English wording as the default
 * message.
 */
import { useNavigation } from '@react-navigation/native';

import { LockedFilter } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { ModalCard } from '../../../UI/modals';
import { testIds } from '../testIds';

/** Explains why a filter can't be changed. */
export function FilterModal() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  return (
    <ModalCard
      svg={LockedFilter}
      title={formatMessage({
        id: 'recipe.modal.filterReminder.title',
        defaultMessage: 'For security reasons, filters from questionnaires cannot be edited.',
      })}
      text={formatMessage({
        id: 'recipe.modal.filterReminder.text',
        defaultMessage: 'Your allergies and intolerances from the questionnaires are fixed for your safety and cannot be deactivated.',
      })}
    >
      <TemplateButton
        title={formatMessage({ id: '_common.gotIt', defaultMessage: 'Got it' })}
        testID={testIds.RecipeModals.filterReminder}
        onPress={() => {
          // Closes the dialog by going back one step in the navigation history, so it must have
          // been opened on top of another screen, which then shows again.
          navigation.goBack();
        }}
      />
    </ModalCard>
  );
}
