import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { ManSvg } from '../../../../Images';
import { TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout } from '../../../../UI/layouts';
import { accessibilityLabels, testIds } from '../../testIds';

const ids = testIds.LoginInfoScreen;
const labels = accessibilityLabels.LoginInfoScreen;

interface LoginInfoProps {
  /** May hold text markup. */
  title: string;
  subtitle: string;
  infoTitle: string;
  moreInfoText: string;
  onMoreBtnPress: () => void;
  continueBtnTitle: string;
  onContinueBtnPress: () => void;
  cancelBtnTitle?: string;
  onCancelBtnPress?: () => void;
}

/** Explains the next step and asks the user to continue. */
export function LoginInfo({ title, subtitle, infoTitle, cancelBtnTitle, onCancelBtnPress, ...rest }: LoginInfoProps) {
  const { spacing } = getTheme();
  const hasCancel = cancelBtnTitle && onCancelBtnPress;
  return (
    <KeyboardLayout
      continueBtnTitle={rest.continueBtnTitle}
      onContinueBtnPress={rest.onContinueBtnPress}
      continueBtnTestID={ids.continueButton}
      continueBtnAccessibilityLabel={labels.continueButton}
      renderExtraBottom={
        hasCancel
          ? () => (
              <TemplateTextButton
                title={cancelBtnTitle}
                onPress={onCancelBtnPress}
                testID={ids.cancelButton}
                accessibilityLabel={labels.cancelButton}
              />
            )
          : undefined
      }
    >
      <View aria-hidden style={styles.drawing}>
        <ManSvg />
      </View>
      <Header subtitle={subtitle} title={title} style={{ marginBottom: spacing.md }} />
      <InfoBlock title={infoTitle} />
      <TemplateTextButton
        title={rest.moreInfoText}
        onPress={rest.onMoreBtnPress}
        underline={false}
        alignItems="flex-end"
        testID={ids.moreButton}
        accessibilityLabel={labels.moreButton}
      />
    </KeyboardLayout>
  );
}

const styles = StyleSheet.create({ drawing: { alignItems: 'center', marginVertical: 32 } });
