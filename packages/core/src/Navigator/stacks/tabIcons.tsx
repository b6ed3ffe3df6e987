/*
 * Provides the tab bar's icons as SVG components. Four are outlines drawn from a table by a shared
 * factory, in the colour that the tab bar passes for the focused or unfocused state. The plus is
 * drawn separately and looks the same in either state.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface TabIcon {
  width: number;
  height: number;
  path: string;
}

/**
 * Path coordinates are in units of the icon's own width and height, which also form the `viewBox`,
 * so one unit is drawn as one layout unit. Changing a size without its path crops the drawing or
 * shifts it.
 */
const icons = {
  home: {
    width: 19,
    height: 21,
    path: 'M1.5 8.5 9.5 1.5l8 7V18a1.5 1.5 0 0 1-1.5 1.5H3A1.5 1.5 0 0 1 1.5 18ZM9.5 15.5c-5-3-3.8-6 -1.7-6 .9 0 1.4.5 1.7 1.1.3-.6.8-1.1 1.7-1.1 2.1 0 3.3 3-1.7 6Z',
  },
  chart: { width: 17, height: 17, path: 'M2.5 16v-4M6.5 16v-6M10.5 16v-4M14.5 16V8M2.5 7l4-3.5 4 2.5 4-4.5' },
  recipe: {
    width: 19,
    height: 21,
    path: 'M5.5 13.5V9.9A3.3 3.3 0 0 1 5.8 3.5 4 4 0 0 1 13.2 3.5a3.3 3.3 0 0 1 .3 6.4v3.6ZM2.5 18h9.5M12 18a2.5 1.7 0 1 0 5 0 2.5 1.7 0 1 0-5 0',
  },
  programs: {
    width: 17,
    height: 18,
    path: 'M2 15V3.5A2 2 0 0 1 4 1.5h11v12H4a2 2 0 0 0 0 3h11M8.5 4.5l.9 1.9 2 .3-1.5 1.4.4 2-1.8-1-1.8 1 .4-2L5.6 6.7l2-.3Z',
  },
} satisfies Record<string, TabIcon>;

/**
 * Call this at module level only: each call creates a new component type, which React would
 * remount.
 */
const drawn = (name: keyof typeof icons) =>
  function TabIcon({ color }: { color: string }) {
    const { width, height, path } = icons[name];
    return (
      <Svg aria-hidden width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none">
        <Path d={path} stroke={color} strokeWidth={1.4} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    );
  };

export const HomeIcon = drawn('home');
export const ChartIcon = drawn('chart');
export const RecipeIcon = drawn('recipe');
export const ProgramsIcon = drawn('programs');

/**
 * Takes no `color`, so the one that the tab bar passes has no effect.
 */
export function TrackingIcon() {
  return (
    <View style={[styles.plus, { backgroundColor: getTheme().colors.primary }]}>
      <Svg aria-hidden width={12} height={12} viewBox="0 0 12 12">
        <Path d="M6 1v10M1 6h10" stroke="#fff" strokeWidth={2} strokeLinecap="round" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  plus: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 3px 8px rgba(0, 0, 0, 0.18)',
  },
});
