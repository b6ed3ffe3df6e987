/*
 * Lets the user pick a program from a list of cards. Each press is logged first, and then the
 * option decides the path: one with an external link leaves through that link and changes nothing
 * in sign-up, while the others store their id as programType and open the next step. The options,
 * colors and icons come from useProgramSelection.
 */
import { fireEvent } from '@kelvo/analytics';
import { openLink } from '@kelvo/platform/links';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useTwoFactorAuthContext } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { TemplateTouchable } from '../../../../UI/buttons';
import { Header } from '../../../../UI/forms';
import { Icon } from '../../../../UI/icons';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { Text } from '../../../../UI/text';
import { useProgramSelectionNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { type ProgramOption, useProgramSelection } from '../hooks/useProgramSelection';

export function ProgramSelectionScreen() {
  const formatMessage = useFormatMessage();
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { programOptions } = useProgramSelection();
  const { onNext } = useProgramSelectionNavigation();
  const { spacing } = getTheme();

  // The event is sent before the branch, so programs that only lead to a link are counted too.
  const choose = ({ id, externalLink }: ProgramOption) => {
    void fireEvent({ name: 'program_selected', params: { programType: id } });
    // Returning here keeps programType unchanged and the user on this screen, ready to choose
    // another program when they come back.
    if (externalLink) {
      void openLink(externalLink);
      return;
    }
    // Store the choice before moving on: the instructions step, which opens next, ignores its
    // continue action while programType is missing.
    updateUserMetaData({ programType: id });
    onNext();
  };
  // useStepCount is a hook although it is called inside the JSX, so the header must not be
  // rendered conditionally.
  return (
    <MainLayout>
      <KeyboardLayout>
        <Header
          step={useStepCount('ProgramSelection')}
          subtitle={formatMessage({ id: 'onboarding.2FA.programselection.header.text' })}
          title={formatMessage({ id: 'onboarding.2FA.programselection.title' })}
          style={{ marginBottom: spacing.md }}
        />
        <View style={{ gap: spacing.sm }}>
          {programOptions.map((option) => (
            <ProgramCard key={option.id} option={option} onPress={() => choose(option)} />
          ))}
        </View>
      </KeyboardLayout>
    </MainLayout>
  );
}

/**
 * The test ID and the accessibility label are built from the title, not the id, so changing a
 * title changes both. The trailing icon tells in advance whether a press opens a link or continues
 * sign-up.
 */
function ProgramCard({ option: { id, title, subtitle, externalLink }, onPress }: { option: ProgramOption; onPress: () => void }) {
  const { colors, fonts, spacing } = getTheme();
  const { getProgramColor, getProgramIcon } = useProgramSelection();
  return (
    <TemplateTouchable
      activeOpacity={0.75}
      onPress={onPress}
      testID={testIds.ProgramSelectionScreen.programCard(title)}
      accessibilityLabel={accessibilityLabels.ProgramSelectionScreen.programCard(title)}
      style={[styles.card, { backgroundColor: getProgramColor(id), padding: spacing.md, gap: spacing.sm }]}
    >
      {getProgramIcon(id)}
      <View style={styles.texts}>
        <Text style={{ fontFamily: fonts.semibold, color: colors.black }}>{title}</Text>
        <Text type="small" style={{ color: colors.black }}>
          {subtitle}
        </Text>
      </View>
      <Icon name={externalLink ? 'externalLink' : 'chevronRight'} color={colors.black} />
    </TemplateTouchable>
  );
}

/**
 * The minWidth of texts decides when the row wraps: once less than 100 is left beside the icons,
 * the row breaks instead of squeezing the text further.
 */
const styles = StyleSheet.create({
  // With very large text, the icon and the arrow wrap above and below the text.
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', borderRadius: 8 },
  texts: { flex: 1, minWidth: 100 },
});
