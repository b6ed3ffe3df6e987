/*
 * Shows a delete button that asks for confirmation first. Confirming dispatches a deletion for
 * each unsaved entry and then calls the save handler, so deleting takes the same way out of the
 * editor as saving.
 */
import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { TemplateTextButton } from '../../../UI/buttons';
import { deleteTrackingDataActionCreator } from '../../trackingActions';
import { type WithTracking } from '../../trackingTypes';

export function DeleteEntries({ onSavePress }: { onSavePress: () => void }) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  // The entries are read from the store only on confirmation, so changes to them don't render the
  // button again.
  const store = useStore<WithTracking>();
  const title = formatMessage({ id: '_common.delete.Normal' });

  const deleteEntries = () => {
    // The list is fetched once, before the first dispatch, so the loop covers the entries as they
    // were then, even if a deletion puts a new list into the state.
    for (const { trackingType } of store.getState().tracking.unsavedTracking) {
      dispatch(deleteTrackingDataActionCreator(trackingType));
    }
    // Has to come last, so that the handler finds the deletions already dispatched.
    onSavePress();
  };
  return (
    <TemplateTextButton
      title={title}
      testID="delete-tracking-button"
      accessibilityLabel="delete-tracking-button"
      underline={false}
      onPress={() => {
        alert(
          formatMessage({ id: 'tracking.deleteDialog.deleteTrackingDataPoint' }),
          formatMessage({ id: 'tracking.deleteDialog.areYouSure' }),
          [
            { text: title, style: 'destructive', onPress: deleteEntries },
            { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
          ],
        );
      }}
      style={styles.button}
      textStyle={[styles.text, { color: getTheme().colors.carrotRed }]}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: '50%', alignSelf: 'center' },
  text: { fontSize: 14, marginBottom: 12 },
});
