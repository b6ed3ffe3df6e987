import { numberFromText } from '@kelvo/app-config/numbers';
import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { TextInput } from '../../UI/forms';
import { Text } from '../../UI/text';
import { EditorPage } from '../components/EditorPage';
import { TagsComponent } from '../components/tags/TagsComponent';
import { isValidWeight } from '../model/weight';
import { updateWeightTrackingActionCreator } from '../trackingActions';
import { getTrackingData } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

const title = { id: '_common.bodyweight', defaultMessage: 'Body Weight' };

/** Only a valid weight reaches the entry; while the field holds another text, the entry keeps the last one. */
export function TrackingWeightView() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const store = useStore<WithTracking>();
  const [text, setText] = useState(() => String(getTrackingData('weight', store.getState().tracking.unsavedTracking)?.value ?? ''));
  const isWrong = text !== '' && !isValidWeight(text);

  const change = (next: string) => {
    setText(next);
    if (next === '' || isValidWeight(next)) {
      dispatch(updateWeightTrackingActionCreator(next === '' ? undefined : numberFromText(next)));
    }
  };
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
          value={text}
          onChangeText={change}
          style={[styles.field, { borderColor: colors.grey }]}
        />
        <Text style={{ color: colors.darkGrey }}>{formatMessage({ id: 'addtracking.weight.kilogramUnit' })}</Text>
      </View>
      <View aria-live="polite" style={styles.message}>
        {isWrong && <ValidationMessage />}
      </View>
      <TagsComponent horizontalLayout trackingType="weight" />
    </EditorPage>
  );
}

/** It waits a moment: whoever types a weight passes through others that are wrong. */
function ValidationMessage() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, delay: 800, duration: 200, useNativeDriver: false }).start();
  }, [opacity]);
  return (
    <Animated.View style={{ opacity }}>
      <Text type="small" style={[styles.text, { color: colors.carrotRed }]}>
        {formatMessage({ id: 'addtracking.weight.validationMessage' })}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, marginTop: 12 },
  field: { width: 96, marginBottom: 0, paddingVertical: 10, textAlign: 'center' },
  // Keeps its place, so that the tags stay where they are.
  message: { minHeight: 40, justifyContent: 'center' },
  text: { textAlign: 'center' },
});
