/*
 * Draws the bottom tab bar from the tab navigator's state. Routes and buttons are matched by
 * position alone: the route at index n gets entry n of `items`, whatever its name. Four buttons
 * switch tabs, while the one in the middle opens the tracking modal and reports an analytics
 * event.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, View } from 'react-native';

import { useUserGroups } from '../../Account';
import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { navigateTracking } from '../../Tracking';
import { Text } from '../../UI/text';
import { ChartIcon, HomeIcon, ProgramsIcon, RecipeIcon, TrackingIcon } from './tabIcons';

/**
 * Index of the entry in `items` that has no label. The two must move together, or another button
 * would open the tracking.
 */
const PLUS = 2;
/** Used as `onLongPress`: without a handler, a long press counts as a press. */
const ignoreLongPress = () => undefined;

/**
 * The order must follow the order in which the tab navigator registers its routes.
 */
const items = [
  { label: { id: 'tabbar.home', defaultMessage: 'Home' }, Icon: HomeIcon, testID: 'tab_bar_dashboard_button' },
  { label: { id: 'tabbar.journal', defaultMessage: 'Journal' }, Icon: ChartIcon, testID: 'tab_bar_stats_button' },
  { Icon: TrackingIcon, testID: 'tab_bar_track_button' },
  { label: { id: 'tabbar.recipes', defaultMessage: 'Recipes' }, Icon: RecipeIcon, testID: 'tab_bar_recipes_button' },
  { label: { id: 'tabbar.programs', defaultMessage: 'Programs' }, Icon: ProgramsIcon, testID: 'tab_bar_programs_button' },
] as const;

/** Members of the study's control group see no tabs until they have completed the reduced app (`ShamAppStack`). */
export function TabBar({ state, navigation }: BottomTabBarProps) {
  const formatMessage = useFormatMessage();
  const { hasShamApp } = useUserGroups();
  const { colors, fonts } = getTheme();
  // This return comes after the hooks, because React needs the same hooks in the same order on
  // each render.
  if (hasShamApp) {
    return null;
  }

  const openTracking = () => {
    // The modal is registered above the tabs, so the request passes up from the tab navigator to a
    // parent.
    navigateTracking(() => navigation.navigate(ScreenNames.TrackingModal));
    void fireEvent({ name: 'open_tracking' });
  };

  return (
    <View role="navigation" style={[styles.bar, { borderTopColor: colors.offWhite, backgroundColor: colors.white }]}>
      {state.routes.map((route, index) => {
        const item = items[index];
        // A sixth route would find no entry and gets no button.
        if (!item) {
          return null;
        }
        const isFocused = state.index === index;
        const isPlus = index === PLUS;
        const color = isFocused ? colors.teal : '#333333';
        const current: object = { 'aria-current': isFocused ? 'page' : undefined };
        const open = () => {
          if (!isFocused) {
            navigation.navigate(route.name);
          }
        };
        // With tab 0 focused, a press on index 2 calls `openTracking`, one on index 3 navigates to
        // that route, and one on index 0 does nothing. A long press acts like a press, except on
        // the plus button.
        return (
          <Pressable
            key={route.key}
            {...current}
            role="button"
            accessibilityLabel={isPlus ? formatMessage({ id: '_common.track' }) : undefined}
            testID={item.testID}
            style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            onPress={isPlus && !isFocused ? openTracking : open}
            onLongPress={isPlus ? ignoreLongPress : open}
          >
            <View style={styles.icon}>
              <item.Icon color={color} />
            </View>
            {'label' in item ? (
              <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.label, { color, fontFamily: fonts.regular }]}>
                {formatMessage(item.label)}
              </Text>
            ) : null}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The item's 47 and the border's 1 add up to the bar's 48. The plus circle, 40 high, overflows its
 * 21 high icon box by 9.5 above and below, but stays within the item.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', minHeight: 48, borderTopWidth: 1 },
  item: { flex: 1, height: 47, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.8 },
  icon: { height: 21, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 9, lineHeight: 12, textAlign: 'center' },
});
