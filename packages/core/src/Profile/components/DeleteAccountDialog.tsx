import { replaceRoot, ScreenNames } from '../../Routes';
import { DeleteModal } from '../../UI/modals';

interface Props {
  isVisible: boolean;
  onDismiss: () => void;
}

/** Asks twice, then deletes. Nothing leads back from there: who left halfway would keep the data of an account that is gone. */
export const DeleteAccountDialog = (props: Props) => <DeleteModal {...props} onDelete={() => replaceRoot(ScreenNames.DeleteAccount)} />;
