/*
 * Renders a centred banner that turns two inputs, the questionnaire flag and the filter
 * categories, into one of three statuses. `getFilterStatus` makes the choice, and the status then
 * serves as the key into a fixed table that supplies the title, the icon and, for one status, a
 * subtitle. The component keeps no state of its own, so the banner follows its props on each
 * render.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type RecipeFilterCategories } from '../../../../Api';
import { type Drawing } from '../../../../Images';
import { ActiveTick, InactiveTick } from '../../../../Images/Recipe';
import { type MessageDescriptor, useFormatMessage } from '../../../../Language';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';
import { type FilterStatus as Status, getFilterStatus } from '../../model/recipeFilters';

/**
 * Calls `getTheme` when it renders, not when the module loads, so the colour is the one of that
 * moment.
 */
const InfoMark: Drawing = () => <Icon name="info" color={getTheme().colors.grey} />;

/**
 * The `Record` type demands an entry for each status, so a new status in the model does not
 * compile until it has a title and an icon here.
 */
const contents: Record<Status, { title: MessageDescriptor; subtitle?: MessageDescriptor; icon: Drawing }> = {
  active: { title: { id: 'recipe.mainScreen.activeFilters', defaultMessage: 'Your filters have been applied' }, icon: ActiveTick },
  noFilters: { title: { id: 'recipe.mainScreen.noActiveFilters', defaultMessage: 'No filters applied' }, icon: InactiveTick },
  noQuestionnaire: {
    title: { id: 'recipe.mainScreen.noFiltersConfigured', defaultMessage: 'No filters activated' },
    subtitle: {
      id: 'recipe.mainScreen.noFiltersExplanation',
      defaultMessage: 'Complete the questionnaire for automatic filtering based on your allergies and intolerances',
    },
    icon: InfoMark,
  },
};

interface FilterStatusProps {
  t0QuestionnaireCompleted: boolean;
  filters: RecipeFilterCategories;
}

/** Tells above a list of recipes whether the user's filters are applied. */
export function FilterStatus({ t0QuestionnaireCompleted, filters }: FilterStatusProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const status = getFilterStatus(t0QuestionnaireCompleted, filters);
  // `icon` is renamed to `Mark` because JSX treats a lowercase tag as a built-in element, not as a
  // component.
  const { title, subtitle, icon: Mark } = contents[status];
  return (
    <View testID="recipe_filter_status" style={styles.banner}>
      <View style={styles.line}>
        <Mark />
        <Text type="small" style={[styles.title, { color: status === 'active' ? colors.primary : colors.grey, fontFamily: fonts.medium }]}>
          {formatMessage(title).toUpperCase()}
        </Text>
      </View>
      {subtitle && (
        <Text type="small" style={[styles.subtitle, { color: colors.grey }]}>
          {formatMessage(subtitle)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: 12, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { flexShrink: 1 },
  subtitle: { textAlign: 'center' },
});
