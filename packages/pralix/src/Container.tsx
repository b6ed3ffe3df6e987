import { type ReactNode } from 'react';
import { SafeAreaView, StatusBar, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export interface ContainerProps {
  bgColor?: string;
  /** Leaves room for a status bar that lies over the app. */
  androidStatusBarMargin?: boolean;
  /** Draws a band of this colour behind the status bar. */
  iosStatusBarColor?: string;
  bottomSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A screen whose content stays inside the safe area of the display. */
export function Container({
  bgColor = '#fff',
  androidStatusBarMargin = false,
  iosStatusBarColor,
  bottomSafeArea = false,
  style,
  children,
}: ContainerProps) {
  return (
    <>
      {iosStatusBarColor ? <SafeAreaView style={[styles.band, { backgroundColor: iosStatusBarColor }]} /> : null}
      <SafeAreaView
        style={[
          styles.main,
          { backgroundColor: bgColor },
          !!iosStatusBarColor && styles.withoutTop,
          !bottomSafeArea && styles.withoutBottom,
        ]}
      >
        <View style={[style, styles.inner, androidStatusBarMargin && { marginTop: StatusBar.currentHeight }]}>{children}</View>
      </SafeAreaView>
    </>
  );
}

const styles = StyleSheet.create({
  band: { flex: 0, paddingBottom: 0 },
  main: { flex: 1 },
  withoutTop: { paddingTop: 0 },
  withoutBottom: { paddingBottom: 0 },
  inner: { flex: 1 },
});
