import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { TextInput } from '../../UI/forms';
import { Text } from '../../UI/text';
import { EditorPage } from '../components/EditorPage';
import { RefusedNumberMessage } from '../components/RefusedNumberMessage';
import { TagsComponent } from '../components/tags/TagsComponent';
import { useNumberField } from '../hooks/useNumberField';
import { readWeight } from '../model/weight';
import { updateWeightTrackingActionCreator } from '../trackingActions';
import { getTrackingData } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

const title = { id: '_common.bodyweight', defaultMessage: 'Body Weight' };

export function TrackingWeightView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const entry = useSelector(({ tracking }: WithTracking) => getTrackingData('weight', tracking.unsavedTracking));
  const entryKey = entry?.realmIdString ?? '';
  const field = useNumberField({
    entryKey,
    written: String(entry?.value ?? ''),
    read: readWeight,
    onValue: (value) => dispatch(updateWeightTrackingActionCreator(value)),
  });
  return (
    <EditorPage category="weightCategory">
      <View style={styles.row}>
        <Text style={{ color: colors.darkGrey }}>{formatMessage(title)}</Text>
        <TextInput
          testID="tracking-weight-input"
          accessibilityLabel={formatMessage(title)}
          inputMode="decimal"
          placeholder="60.0"
          placeholderTextColor="#bdbdbd"
          {...field}
          style={[styles.field, { borderColor: colors.grey }]}
        />
        <Text style={{ color: colors.darkGrey }}>{formatMessage({ id: 'addtracking.weight.kilogramUnit' })}</Text>
      </View>
      <RefusedNumberMessage entryKey={entryKey} style={styles.message} textStyle={styles.text} />
      <TagsComponent horizontalLayout trackingType="weight" />
    </EditorPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, marginTop: 12 },
  field: { width: 96, marginBottom: 0, paddingVertical: 10, textAlign: 'center' },
  // Takes up space even without a message, so that the tags below don't move.
  message: { minHeight: 40, justifyContent: 'center' },
  text: { textAlign: 'center' },
});
