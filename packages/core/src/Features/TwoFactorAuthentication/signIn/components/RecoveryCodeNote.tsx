import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { type MessageId, useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { CodeCard, Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { Text } from '../../../../UI/text';
import { type accessibilityLabels, type testIds } from '../../testIds';
import { type useRecoveryCodeLogin } from '../hooks/useRecoveryCode';
import { markRecoveryCodeNoted } from '../model/newRecoveryCode';

type NoteTexts = Record<'title' | 'copied' | 'info' | 'checkbox' | 'button', MessageId>;

export const firstCodeTexts: NoteTexts = {
  title: 'onboarding.2FA.recoverycode.title',
  copied: 'onboarding.2FA.recoverycode.codecopied',
  info: 'onboarding.2FA.recoverycode.Infobox',
  checkbox: 'onboarding.2FA.recoverycode.checkbox',
  button: 'onboarding.2FA.recoverycode.greenbutton',
};
export const newCodeTexts: NoteTexts = {
  title: 'accountrecovery.2FA.newrecoverycode.title',
  copied: 'accountrecovery.2FA.newrecoverycode.codecopied',
  info: 'accountrecovery.2FA.newrecoverycode.Infobox',
  checkbox: 'accountrecovery.2FA.newrecoverycode.checkbox',
  button: 'accountrecovery.2FA.newrecoverycode.greenbutton',
};

interface RecoveryCodeNoteProps extends Pick<
  ReturnType<typeof useRecoveryCodeLogin>,
  'isCopied' | 'isInformedChecked' | 'onCodeCopyToClipboard' | 'onInformedChange' | 'recoveryCode'
> {
  texts: NoteTexts;
  infoColor?: string;
  step?: string;
  subtitle: string;
  ids: typeof testIds.RecoveryCodeScreen;
  labels: typeof accessibilityLabels.RecoveryCodeScreen;
  isLoading?: boolean;
  onContinue: () => void;
  /** Replaces the code when it could not be loaded. The user can continue, and sees a new code at their next sign-in. */
  missingCode?: ReactNode;
}

/** Shows a recovery code until the user confirms that they have written it down. It can't be shown again later. */
export function RecoveryCodeNote({ texts, ids, labels, recoveryCode, missingCode, ...props }: RecoveryCodeNoteProps) {
  const formatMessage = useFormatMessage();
  const { colors, spacing } = getTheme();
  const isMissing = !recoveryCode && Boolean(missingCode);
  return (
    <MainLayout isSafeArea showEmptyBackBtn>
      <KeyboardLayout
        continueBtnTitle={formatMessage({ id: texts.button })}
        onContinueBtnPress={() => {
          if (recoveryCode) {
            void markRecoveryCodeNoted();
          }
          props.onContinue();
        }}
        continueBtnTestID={ids.continueButton}
        continueBtnAccessibilityLabel={labels.continueButton}
        isContinueBtnDisabled={recoveryCode ? !props.isInformedChecked : !missingCode}
        isLoading={props.isLoading}
      >
        <Header
          step={props.step}
          subtitle={props.subtitle}
          title={formatMessage({ id: texts.title })}
          style={{ marginBottom: spacing.md }}
        />
        {isMissing ? (
          missingCode
        ) : (
          <CodeCard
            code={recoveryCode}
            onPress={() => recoveryCode && void props.onCodeCopyToClipboard(recoveryCode)}
            testID={ids.copyRecoveryCodeButton}
            // Screen readers say the code, but until it is loaded the card has no text, and they would say the label for tests.
            accessibilityLabel={recoveryCode ? labels.copyRecoveryCodeButton : formatMessage({ id: '_common.loading...' })}
          />
        )}
        <View aria-live="polite">
          {props.isCopied && (
            <Text type="small" style={{ color: colors.sea, textAlign: 'center', marginTop: spacing.xs }}>
              {formatMessage({ id: texts.copied })}
            </Text>
          )}
        </View>
        {/* Placed above the long text: below it, small phones would hide the checkbox, and the page would look complete. */}
        <View style={{ marginVertical: spacing.xs }}>
          {!isMissing && (
            <CheckRow
              value={props.isInformedChecked}
              onValueChange={props.onInformedChange}
              text={formatMessage({ id: texts.checkbox })}
              testID={ids.informedCheckBox}
              accessibilityLabel={labels.informedCheckBox}
            />
          )}
        </View>
        <InfoBlock title={formatMessage({ id: texts.info })} color={props.infoColor} />
      </KeyboardLayout>
    </MainLayout>
  );
}
