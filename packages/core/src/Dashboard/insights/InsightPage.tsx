/*
 * Lays out a full-screen page with a coloured title bar above the rows it is given. It keeps no
 * state: the caller owns isOpen, and both the back button and the dismissal of the screen call the
 * same handler, which has to set it to false.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInsets } from '../../UI/layouts';
import { TopBar } from '../../UI/headers';
import { FullScreen } from '../../UI/modals';
import { Text } from '../../UI/text';

interface InsightPageProps {
  isOpen: boolean;
  title: string;
  handleTouchCloseButton: () => void;
  testID?: string;
  children: ReactNode;
}

/** A full-screen page with all rows of a card. */
export function InsightPage({ isOpen, title, handleTouchCloseButton, testID, children }: InsightPageProps) {
  const { colors, fonts } = getTheme();
  // Added as padding inside the coloured area, so that the colour reaches the top edge while the
  // bar starts below the inset.
  const { top } = useInsets();
  return (
    <FullScreen isVisible={isOpen} dismiss={handleTouchCloseButton} label={title} reachesTop>
      <View style={{ paddingTop: top, backgroundColor: colors.primary }}>
        <TopBar onBack={handleTouchCloseButton} backID="close-detail-view-button" backColor={colors.white}>
          <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, { color: colors.white, fontFamily: fonts.semibold }]}>
            {title}
          </Text>
        </TopBar>
      </View>
      <View testID={testID} style={styles.rows}>
        {children}
      </View>
    </FullScreen>
  );
}

const styles = StyleSheet.create({ title: { textAlign: 'center', lineHeight: 20 }, rows: { flex: 1 } });
