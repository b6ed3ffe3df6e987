/*
 * Turns two route flags into a list of checkboxes and sends the user's answer to the server. That
 * list decides which rows appear and which ticks the continue button waits for, while the ticks
 * live in one record that the rows update and `confirm` reads. A row's link puts the matching
 * document into state, which opens PolicyMarkdownView above the form; closing it leaves the ticks
 * untouched. Confirming starts the mutation: success goes back, and an error leaves the screen
 * open with its ticks, so the user can try again.
 */
import { privacyPolicyVersion, termsOfUseVersion } from '@kelvo/app-config/constants';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useFormatMessage } from '../../../Language';
import { getPrivacyPolicyByCountry, getTermsOfUseByCountry } from '../../../Language/screens';
import { CheckRow } from '../../../UI/controls';
import { Header, InfoBlock } from '../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../UI/layouts';
import { accessibilityLabels, testConstants } from '../../../UI/testIds';
import { useError } from '../hooks/useError';
import { useMetadata } from '../hooks/useMetadata';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { PolicyMarkdownView } from './PolicyMarkdownView';

type Routes = { PoliciesUpdateModal: { updatePrivacyPolicy?: true; updateTermsOfUse?: true } | undefined };
type Box = 'terms' | 'privacy' | 'usage';

const texts = {
  terms: { title: 'modal.newpolicies.checkbox.termsofuse.title', note: 'modal.newpolicies.checkbox.termsofuse.subtext' },
  privacy: { title: 'modal.newpolicies.checkbox.privacypolicy.10.1.title', note: 'modal.newpolicies.checkbox.privacypolicy.10.1.subtext' },
  usage: { title: 'modal.newpolicies.checkbox.privacypolicy.10.2.title', note: 'modal.newpolicies.checkbox.privacypolicy.10.2.subtext' },
} as const;

/** Asks for consent to changed documents. The screen closes only after the server has saved the answer. */
export function PolicyUpdateModalView() {
  const formatMessage = useFormatMessage();
  // The route can be opened without parameters. Destructuring `undefined` would throw, hence the
  // fallback to an empty object.
  const { updatePrivacyPolicy, updateTermsOfUse } = useRoute<RouteProp<Routes, 'PoliciesUpdateModal'>>().params ?? {};
  const { goBack } = useStepNavigation();
  const { updatePolices } = useMetadata();
  const { captureError } = useError();
  // Every box starts unticked, so a consent takes an action by the user.
  const [ticked, setTicked] = useState<Record<Box, boolean>>({ terms: false, privacy: false, usage: false });
  // The text doubles as the visibility flag of the layer: setting a document opens it, clearing
  // the text closes it.
  const [document, setDocument] = useState('');
  const { spacing } = getTheme();

  const { mutate, isPending } = useMutation({
    mutationFn: updatePolices,
    onSuccess: goBack,
    onError: (error) => captureError({ error, showToast: true }),
  });
  // The tracking fields are sent only when the privacy policy is being updated; otherwise the
  // spread adds nothing and the request leaves them out. With the privacy policy updated and
  // `usage` unticked, the request carries `doNotTrack: true` and a null timestamp; with `usage`
  // ticked, it carries `false` and the current moment.
  const confirm = () => {
    // Read once, so that all timestamps of one answer are identical.
    const moment = now().toISOString();
    mutate({
      acceptedPrivacyTimestamp: moment,
      acceptedTermsOfUseTimestamp: moment,
      acceptedPrivacyVersion: privacyPolicyVersion,
      acceptedTermsOfUseVersion: termsOfUseVersion,
      ...(updatePrivacyPolicy && { doNotTrack: !ticked.usage, acceptedTrackingTimestamp: ticked.usage ? moment : null }),
    });
  };

  // The order here is the order on screen. `usage` is voluntary and never blocks the button: with
  // only the privacy policy updated the list is `privacy`, `usage`, and ticking `privacy` alone is
  // enough to continue.
  const boxes: Box[] = [...(updateTermsOfUse ? (['terms'] as const) : []), ...(updatePrivacyPolicy ? (['privacy', 'usage'] as const) : [])];
  const onlyOne = updatePrivacyPolicy ? 'modal.privacy.policy.title' : 'modal.terms.of.use.title';
  return (
    <MainLayout isSafeArea showEmptyBackBtn>
      <KeyboardLayout
        continueBtnTitle={formatMessage({ id: 'modal.newpolicies.greenbutton' })}
        onContinueBtnPress={confirm}
        isContinueBtnDisabled={boxes.some((box) => box !== 'usage' && !ticked[box])}
        isLoading={isPending}
        continueBtnTestID={testConstants.onboarding.emailVerificationScreen.openEmailButtonID}
        continueBtnAccessibilityLabel={accessibilityLabels.onboarding.emailVerificationScreen.openEmailButton}
      >
        <Header
          subtitle={formatMessage({ id: 'modal.newpolicies.header' })}
          title={formatMessage({ id: updatePrivacyPolicy && updateTermsOfUse ? 'modal.newpolicies.title' : onlyOne })}
          style={{ marginBottom: spacing.sm }}
        />
        <InfoBlock title={formatMessage({ id: 'modal.newpolicies.info' })} style={{ marginBottom: spacing.sm }} />
        {boxes.map((box) => (
          <CheckRow
            key={box}
            text={formatMessage({ id: texts[box].title })}
            note={formatMessage({ id: texts[box].note })}
            linkEvents={[() => setDocument(box === 'terms' ? getTermsOfUseByCountry() : getPrivacyPolicyByCountry())]}
            value={ticked[box]}
            onValueChange={(value) => setTicked((current) => ({ ...current, [box]: value }))}
            testID={testConstants.onboarding.registrationScreen.termsOfUseCheckboxID}
            accessibilityLabel={accessibilityLabels.onboarding.registrationScreen.termsOfUseCheckbox}
          />
        ))}
      </KeyboardLayout>
      <PolicyMarkdownView content={document} isVisible={document !== ''} handleClose={() => setDocument('')} />
    </MainLayout>
  );
}
