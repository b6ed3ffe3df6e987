/*
 * Shows the achievements as a list with one section per category and marks each row as reached or
 * not. The sections are built once, when the module loads, and only the completed achievements
 * come from the Redux store. For each row, `renderItem` derives the reached state, the icon and
 * whether the row ends its section, and `AchievementRow` draws the result without looking anything
 * up in the store.
 */
import { getTheme } from '@kelvo/theme';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type Drawing } from '../../Images';
import { useFormatMessage } from '../../Language';
import { PrimaryStatusBar } from '../../UI/layouts';
import { SectionHeader } from '../../UI/lists';
import { Text } from '../../UI/text';
import { achievementIconFromLevel } from '../components/achievementIcon';
import {
  type Achievement,
  achievements,
  AchievementsCategoryTypesEnum,
  headingFromAchievementCategory,
  isAchievementComplete,
} from '../model/achievements';
import { type WithNotifications } from '../notificationsSlice';

/**
 * Within a section, the rows keep the order of `achievements`. A category without achievements
 * still gives a section, so its header appears with no rows below it.
 */
const sections = Object.values(AchievementsCategoryTypesEnum).map((category) => ({
  category,
  data: achievements.filter((achievement) => achievement.category === category),
}));

/** Lists all achievements and shows which of them the user has reached. */
export function AchievementsScreen() {
  const formatMessage = useFormatMessage();
  const completed = useSelector(({ notifications }: WithNotifications) => notifications.completedAchievements);
  return (
    <>
      <PrimaryStatusBar />
      <SectionList
        testID="achievements_screen"
        sections={sections}
        initialNumToRender={achievements.length}
        keyExtractor={({ id }) => id}
        style={{ backgroundColor: getTheme().colors.white }}
        renderSectionHeader={({ section }) => <SectionHeader title={formatMessage(headingFromAchievementCategory(section.category))} />}
        renderItem={({ item, index, section }) => {
          const isReached = isAchievementComplete(item.id, completed);
          const Icon = achievementIconFromLevel(item.level, isReached);
          // `index` counts within the section, not the whole list: of four rows, the one with
          // index 3 is the last and gets no line below it.
          return <AchievementRow achievement={item} isReached={isReached} Icon={Icon} isLast={index === section.data.length - 1} />;
        }}
      />
    </>
  );
}

interface AchievementRowProps {
  achievement: Achievement;
  isReached: boolean;
  Icon: Drawing;
  isLast: boolean;
}

/**
 * The row is announced as a checkbox to convey its state, but it has no press handler and is
 * marked as disabled, so it can't be ticked by hand.
 */
function AchievementRow({ achievement: { id, description }, isReached, Icon, isLast }: AchievementRowProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View
      testID={`achievement_${id}`}
      role="checkbox"
      aria-checked={isReached}
      aria-disabled
      style={[styles.row, !isLast && { borderBottomWidth: 1, borderColor: colors.ultraLightGrey }]}
    >
      <Icon width={40} height={40} />
      <Text style={[styles.text, { color: isReached ? colors.darkGrey : colors.grey }]}>{formatMessage(description)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, marginHorizontal: 16 },
  text: { flex: 1, fontSize: 16, lineHeight: 22 },
});
