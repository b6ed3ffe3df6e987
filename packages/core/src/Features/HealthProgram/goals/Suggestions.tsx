import { type Stored } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AddGoalButton } from '../../../Articles/components';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';

interface SuggestionsProps {
  templates: readonly Stored<'Goal'>[];
  /** The current modules of the program. Some goals are suggested only for certain modules. */
  modules: readonly number[];
  chosen: readonly string[];
  onChoose: (goal: string) => void;
}

const capitalised = (name: string) => name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

/** Suggested goals, one category at a time. */
export function Suggestions({ templates, modules, chosen, onChoose }: SuggestionsProps) {
  const { colors, fonts } = getTheme();
  const categories = [...new Set(templates.map(({ category }) => category))];
  const [selected, setSelected] = useState(categories[0]);
  const others = categories.filter((category) => category !== selected);
  return (
    <>
      <View style={styles.bar}>
        <Text
          type="header4"
          style={[styles.selected, { color: colors.primary, borderBottomColor: colors.primary, fontFamily: fonts.semibold }]}
        >
          {capitalised(selected ?? '')}
        </Text>
        {others.map((category) => (
          <Button key={category} testID={`goal_category_${category}`} style={styles.other} onPress={() => setSelected(category)}>
            <Text type="small">{capitalised(category)}</Text>
          </Button>
        ))}
      </View>
      {templates
        .filter(
          (goal) =>
            goal.category === selected && (goal.modules.length === 0 || goal.modules.some((id) => id !== null && modules.includes(id))),
        )
        .map(({ id, text }) => (
          <AddGoalButton key={id} testID={`goal_${id}`} text={text} disabled={chosen.includes(text)} onPress={() => onChoose(text)} />
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  selected: { borderBottomWidth: 2 },
  other: { minHeight: 44 },
});
