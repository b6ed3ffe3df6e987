import { type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useInsets } from '../useInsets';

export type Edge = 'top' | 'bottom' | 'left' | 'right';

const allEdges: readonly Edge[] = ['top', 'bottom', 'left', 'right'];

export interface SafeAreaViewWithInsetsProps {
  children?: ReactNode;
  /** The edges to keep clear of notches and system bars. */
  edges?: readonly Edge[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An outer view adds the insets, an inner one the padding from `style`. All other styles apply to both views. */
export function SafeAreaViewWithInsets({ children, edges = allEdges, style, testID }: SafeAreaViewWithInsetsProps) {
  const insets = useInsets();
  const flat = StyleSheet.flatten(style) ?? {};
  const withoutPadding = Object.fromEntries(Object.entries(flat).filter(([name]) => !name.startsWith('padding')));
  const inset = (edge: Edge) => (edges.includes(edge) ? insets[edge] : undefined);
  return (
    <View
      testID={testID}
      style={[
        withoutPadding,
        { paddingTop: inset('top'), paddingBottom: inset('bottom'), paddingLeft: inset('left'), paddingRight: inset('right') },
      ]}
    >
      <View style={flat}>{children}</View>
    </View>
  );
}
