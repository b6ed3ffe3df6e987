import { replaceRoot, ScreenNames } from '../../Routes';
import { DeleteModal } from '../../UI/modals';

interface Props {
  isVisible: boolean;
  onDismiss: () => void;
}

/**
 * Asks twice, then opens the screen that deletes the account. That screen replaces all others: a user who could go back halfway would keep
 * the data of a deleted account.
 */
export const DeleteAccountDialog = (props: Props) => <DeleteModal {...props} onDelete={() => replaceRoot(ScreenNames.DeleteAccount)} />;
