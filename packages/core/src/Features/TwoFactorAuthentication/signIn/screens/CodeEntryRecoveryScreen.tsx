import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { Header, InputTypes, PaperTextInput } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { useToast } from '../../../../UI/toasts';
import { useCodeEntryRecoveryNavigation } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { useCodeEntryRecoveryForm } from '../hooks/useCodeEntryRecoveryForm';

const ids = testIds.CodeEntryRecoveryScreen;
const labels = accessibilityLabels.CodeEntryRecoveryScreen;

export function CodeEntryRecoveryScreen() {
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { onNext, onInfo } = useCodeEntryRecoveryNavigation();
  const subtitle = formatMessage({ id: 'accountrecovery.2FA.codeentry.header' });
  const { form, submitCodeLoading, handleOnSubmit } = useCodeEntryRecoveryForm({
    errorStrings: { invalidCode: formatMessage({ id: 'accountrecovery.2FA.codeentry.invalidcode' }) },
    onSuccess: onNext,
    onError: () => {
      toast.error({ title: subtitle, message: formatMessage({ id: 'error.somethingWentWrong' }) });
    },
  });
  return (
    <MainLayout isSafeArea showBackBtn>
      <KeyboardLayout
        continueBtnTitle={formatMessage({ id: 'accountrecovery.2FA.codeentry.greenbutton' })}
        onContinueBtnPress={handleOnSubmit}
        continueBtnTestID={ids.continueButton}
        continueBtnAccessibilityLabel={labels.continueButton}
        isContinueBtnDisabled={!form.isValidData}
        isLoading={submitCodeLoading}
      >
        <Header
          subtitle={subtitle}
          title={formatMessage({ id: 'accountrecovery.2FA.codeentry.title' })}
          style={{ marginBottom: getTheme().spacing.lg }}
        />
        <PaperTextInput
          {...form.codeField}
          placeholder={formatMessage({ id: 'accountrecovery.2FA.codeentry.placeholder' })}
          inputType={InputTypes.other}
          autoComplete="off"
          autoCapitalize="characters"
          autoCorrect={false}
          // eslint-disable-next-line jsx-a11y/no-autofocus -- there is nothing else to do here
          autoFocus
          maxLength={200}
          returnKeyType="done"
          returnKeyClick={handleOnSubmit}
          blurOnSubmit={false}
          testID={ids.codeInput}
          accessibilityLabel={labels.codeInput}
        />
        <TemplateTextButton
          title={formatMessage({ id: 'accountrecovery.2FA.codenentry.linktofaq' })}
          onPress={onInfo}
          underline={false}
          alignItems="flex-end"
          isLoading={submitCodeLoading}
          testID={ids.infoActionButton}
          accessibilityLabel={labels.infoActionButton}
        />
      </KeyboardLayout>
    </MainLayout>
  );
}
