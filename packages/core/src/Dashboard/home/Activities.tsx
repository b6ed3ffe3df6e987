/*
 * Fills the cover of the Home tab with a greeting, a line about the program and the suggested
 * article. Whether the user is in a flare-up decides the layout: then the line shows the flare-up
 * text, and both the progress bar and the article disappear. Otherwise the line shows the
 * introduction of the program, and the article appears if there is a program.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useCurrentProgram, useUserGroups } from '../../Account';
import { useFlareUpProgramData, useProgramData, useProgramState, useRefetchOnFocus } from '../../Features/HealthProgram';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { ProgressBar as Bar } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';
import { useGreeting } from '../components/useGreeting';
import { SuggestedArticle } from './SuggestedArticle';

/** Shows a greeting, the user's progress in the program and the next article. */
export function Activities({ navigateToPrograms, style, ...rest }: ViewProps & { navigateToPrograms: () => void }) {
  const { colors, spacing } = getTheme();
  const formatMessage = useFormatMessage();
  const { userInFlareUp } = useUserGroups();
  const { programId } = useCurrentProgram();
  // All hooks run in both cases, as React requires the same hooks on each render. The choice
  // between their results comes afterwards.
  const { programState } = useProgramState();
  const { introText } = useProgramData({ programState });
  const { description } = useFlareUpProgramData();
  // Removes the bold markers, which a plain text would show: "Take **rest** today" becomes "Take
  // rest today".
  const progress = userInFlareUp ? description.replaceAll('**', '') : introText;
  return (
    <View {...rest} style={[styles.block, style]}>
      <View style={{ paddingHorizontal: spacing.sm }}>
        <ActivitiesGreeting />
        <ActivitiesSubText onPress={navigateToPrograms} text={progress || formatMessage({ id: 'tabbar.programs' })} />
        {!userInFlareUp && <ProgressBar progressColor={colors.white} backgroundColor={colors.persianGreenDisabled} />}
      </View>
      {programId !== 0 && !userInFlareUp && <SuggestedArticle programId={programId} />}
    </View>
  );
}

/**
 * The font scale is fixed at 1 and each text has one line, so the greeting keeps its height for
 * any name and any font setting of the device.
 */
function ActivitiesGreeting() {
  const { hello, name } = useGreeting();
  return (
    <View accessibilityRole="header">
      <Text numberOfLines={1} maxFontSizeMultiplier={1} style={styles.hello}>
        {hello}
      </Text>
      <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.name, { fontFamily: getTheme().fonts.BlackerProDisplayBold }]}>
        {name}
      </Text>
    </View>
  );
}

/**
 * The text can shrink, so a long one is cut off and the arrow stays visible. The minimum height of
 * 44 keeps the small line easy to tap.
 */
const ActivitiesSubText = ({ onPress, text }: { onPress: () => void; text: string }) => (
  <Button testID="dashboard_program_button" onPress={onPress} style={styles.subText}>
    <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.progress, { fontFamily: getTheme().fonts.medium }]}>
      {text.toUpperCase()}
    </Text>
    <Icon name="chevronRight" size={14} color="white" />
  </Button>
);

/** How much of the program is done. */
function ProgressBar({ progressColor, backgroundColor }: { progressColor: string; backgroundColor: string }) {
  // An id of 0 means that there is no program, so there is no progress to fetch again on focus.
  const { programId } = useCurrentProgram();
  const { progress, refetch } = useProgramState();
  useRefetchOnFocus(refetch, programId !== 0);
  // Hidden from screen readers: the text above already says it.
  return <Bar aria-hidden progress={progress} progressTintColor={progressColor} style={[styles.bar, { backgroundColor }]} />;
}

/**
 * The texts and icons are white, so this block relies on a dark background from its parent.
 */
const styles = StyleSheet.create({
  block: { paddingTop: 12, gap: 24 },
  hello: { color: 'white', fontSize: 14, lineHeight: 20 },
  name: { color: 'white', fontSize: 30, lineHeight: 38 },
  subText: { flexDirection: 'row', justifyContent: 'flex-start', gap: 4, minHeight: 44 },
  progress: { flexShrink: 1, color: 'white', fontSize: 12, lineHeight: 16 },
  bar: { height: 3, borderRadius: 2 },
});
