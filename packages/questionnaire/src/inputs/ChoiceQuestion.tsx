/*
 * Renders single-choice and multiple-choice questions, with a text field that appears while
 * "other" is selected. The answer itself stays with the parent: a tap or a keystroke computes a
 * new answer with the functions from the choices model and reports it through setAnswerValue.
 * Local state holds only what the answer cannot tell, namely the last typed text and which ticks
 * came from typing. A tap and a change of the text both update that record, so that typing never
 * takes back a tick the user has made by hand.
 */
import { type AnswerValue, type QuestionChoice } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { CheckBox } from '@kelvo/core/UI/controls';
import { InputTypes, PaperTextInput } from '@kelvo/core/UI/forms';
import { ColorText, plainText } from '@kelvo/core/UI/markup';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useId, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { chooseOne, isNoneOfAbove, isOtherOption, retype, selectionIn, toggle, typedIn } from '../model/choices';
import { choicesNamed, isAboutFoods } from '../model/typedChoices';
import { TestIds } from './testIds';
import { type InputProps } from './types';

interface ChoiceRowProps {
  choice: QuestionChoice;
  name: string;
  isChosen: boolean;
  isRound: boolean;
  /**
   * Only lowers the opacity. Unless disabled is set as well, a dimmed choice still reacts to a
   * tap, which is how the user gets from "none of the above" back to another choice.
   */
  isDimmed: boolean;
  disabled: boolean;
  onPress: () => void;
}

function ChoiceRow({ choice, name, isChosen, isRound, isDimmed, disabled, onPress }: ChoiceRowProps) {
  const { colors, typography } = getTheme();
  const textID = useId();
  const text = { ...typography.normal, color: colors.black };
  return (
    <View style={[styles.row, isDimmed && styles.dimmed]}>
      <CheckBox
        value={isChosen}
        isRound={isRound}
        disabled={disabled}
        testID={name}
        accessibilityLabel={name}
        textID={textID}
        onValueChange={onPress}
      />
      {/* Only enlarges the touch area of the checkbox, which is the control for keyboards and screen readers. */}
      <Pressable nativeID={textID} tabIndex={-1} disabled={disabled} style={styles.label} onPress={onPress}>
        <ColorText regularTextStyle={text} coloredTextStyle={typography.normal}>
          {choice.label}
        </ColorText>
      </Pressable>
    </View>
  );
}

/**
 * Compares by id, so it also works for choice objects that are equal but not identical.
 */
const without = (choices: readonly QuestionChoice[], removed: readonly QuestionChoice[]) =>
  choices.filter(({ id }) => !removed.some((other) => other.id === id));

interface ChoiceQuestionProps extends InputProps<AnswerValue> {
  isSingleChoice?: boolean;
}

export function ChoiceQuestion({ question, answer, setAnswerValue, isSingleChoice = false, disabled }: ChoiceQuestionProps) {
  const formatMessage = useFormatMessage();
  const selection = selectionIn(answer);
  /** The text typed under "other". Kept, so that it is there again when the user selects "other" again. */
  const [text, setText] = useState(() => typedIn(selection));
  /** The choices ticked only because the typed text names them. When "Ei" becomes "Eis", the choice for eggs is unticked again. */
  const [named, setNamed] = useState<readonly QuestionChoice[]>([]);
  const setSelectedChoice = (choice: QuestionChoice) => {
    // After a tap the tick belongs to the user. If the choice stayed in this list, typing on from
    // "Ei" to "Eis" would untick it.
    setNamed(without(named, [choice]));
    setAnswerValue(isSingleChoice ? chooseOne(choice, question, text) : toggle(selection, choice, question, text));
  };
  const customTextChanged = (changed: string) => {
    // The field falls back to this text when the answer has no typed entry, which happens when the
    // text equals the label of a selected choice.
    setText(changed);
    // In a single-choice question typing must not tick anything, because a second choice would not
    // fit the answer.
    const names = isSingleChoice ? [] : choicesNamed(question, changed);
    // Deleting letters changes no choice: the user may delete a word once its choice is ticked, and a deleted "Eis" passes through "Ei".
    const isLonger = changed.length > text.length;
    // Ticks that came from typing and that the new text no longer names. For "Ei" to "Eis" this is
    // the choice for eggs.
    const gone = without(named, names);
    // Choices that are already selected are left out, so a tick made by hand is never recorded as
    // one made by typing.
    const added = isLonger ? without(names, selection) : [];
    // Runs after deletions too. From "Ei" to "E" the choice for eggs leaves this list but stays in
    // the answer, so from then on it counts as the user's own and later typing keeps it.
    setNamed([...without(named, gone), ...added]);
    setAnswerValue(retype([...without(selection, isLonger ? gone : []), ...added], question, changed, isSingleChoice));
  };

  const hasOther = selection.some((choice) => isOtherOption(choice, question));
  const hasNone = selection.some((choice) => isNoneOfAbove(choice, question));
  // Compares the id with null, not for truthiness, because 0 is a valid id. A choice without an id
  // or a label is not shown.
  const choices = question.choices.filter(({ id, label }) => id != null && label);
  const row = (choice: QuestionChoice, name: string, isPlain: boolean) => (
    <ChoiceRow
      key={choice.id}
      choice={choice}
      name={name}
      isChosen={selection.some(({ id }) => id === choice.id)}
      isRound={isSingleChoice && isPlain}
      isDimmed={disabled || (isPlain && hasNone)}
      disabled={disabled}
      onPress={() => setSelectedChoice(choice)}
    />
  );
  return (
    <View role={isSingleChoice ? 'radiogroup' : 'group'} accessibilityLabel={plainText(question.question)}>
      {choices
        .filter((choice) => !isNoneOfAbove(choice, question))
        .map((choice) => row(choice, TestIds.checkboxChoice(choice.label), true))}
      {choices
        .filter((choice) => isNoneOfAbove(choice, question))
        .map((choice) => (
          <View key={choice.id} style={{ borderTopWidth: 1, borderColor: getTheme().colors.lightGrey }}>
            {row(choice, 'NoneOfAbove', false)}
          </View>
        ))}
      {hasOther && isAboutFoods(question) && (
        <Text type="small" style={styles.other}>
          {formatMessage({ id: 'questionnaire.other.notFiltered' })}
        </Text>
      )}
      {hasOther && (
        <PaperTextInput
          testID="questionnaire-other-input"
          valid
          style={styles.other}
          inputType={InputTypes.other}
          placeholder={formatMessage({ id: 'questionnaire.other' })}
          value={typedIn(selection) || text}
          multiline
          autoCorrect={false}
          editable={!disabled}
          blurOnSubmit
          onChangeText={customTextChanged}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  dimmed: { opacity: 0.3 },
  other: { marginTop: 12 },
  label: { flex: 1, minHeight: 24, justifyContent: 'center' },
});
