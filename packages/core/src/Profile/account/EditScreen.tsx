/*
 * Lays out one labelled text field above a save button and keeps no state of its own. The caller
 * owns the text, the request and the saving flag, and passes the field's own props through. Props
 * set after the spread, such as the placeholder and the submit handler, win over the caller's.
 */
import { getTheme } from '@kelvo/theme';
import { useId } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';
import { type FormTextInputProps, TextInput } from '../../UI/forms';
import { Text } from '../../UI/text';

interface Props extends FormTextInputProps {
  label: string;
  save: () => void;
  isSaving: boolean;
  isSaveDisabled?: boolean;
  saveTestID: string;
}

/** One field of the account, and the button that saves it. */
export function EditScreen({ label, save, isSaving, isSaveDisabled = false, saveTestID, ...field }: Props) {
  const formatMessage = useFormatMessage();
  const { colors, fonts, spacing } = getTheme();
  // Unique for each mounted instance, so the field can point to its own label.
  const labelId = useId();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={{ backgroundColor: colors.white }} contentContainerStyle={styles.form}>
      <Text nativeID={labelId} style={{ fontFamily: fonts.medium, marginBottom: spacing.xs }}>
        {label}
      </Text>
      <TextInput
        {...field}
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the field is all that the user came for
        autoFocus
        accessibilityLabelledBy={labelId}
        placeholder={label}
        returnKeyType="done"
        onSubmitEditing={() => {
          // Submitting from the keyboard does not pass through the button, so a second request
          // during a running one is held back here.
          if (!isSaving) {
            save();
          }
        }}
      />
      <TemplateButton
        title={formatMessage({ id: '_common.save' })}
        testID={saveTestID}
        disabled={isSaveDisabled}
        loading={isSaving}
        onPress={save}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ form: { padding: 20 } });
