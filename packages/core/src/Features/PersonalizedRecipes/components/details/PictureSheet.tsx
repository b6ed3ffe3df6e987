/*
 * Lays out a page in two layers: a picture band pinned to the top, and a scroll view over the
 * whole page whose top padding leaves the picture visible at first.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useInsets } from '../../../../UI/layouts';
import { PICTURE_HEIGHT } from './RecipeImage';

interface PictureSheetProps {
  picture: ReactNode;
  children: ReactNode;
  testID?: string;
}

/**
 * How far the sheet covers the picture at rest, so that its rounded corners lie on the picture.
 * With a picture height of 240, the sheet starts at 240 - 20 = 220.
 */
const OVERLAP = 20;

/** A fixed picture, and a white sheet that scrolls over it. */
export function PictureSheet({ picture, children, testID }: PictureSheetProps) {
  const { colors, spacing } = getTheme();
  const { bottom } = useInsets();
  return (
    <View testID={testID} style={[styles.page, { backgroundColor: colors.white }]}>
      <View style={styles.band}>{picture}</View>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll} contentContainerStyle={styles.content}>
        <View style={[styles.sheet, { backgroundColor: colors.white, padding: spacing.md, paddingBottom: bottom + spacing.md }]}>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * Both `flexGrow` values are needed for a sheet with little content to reach the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: PICTURE_HEIGHT },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingTop: PICTURE_HEIGHT - OVERLAP },
  sheet: { flexGrow: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
});
