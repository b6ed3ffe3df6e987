/*
 * Draws the current state of the sign-in and reports the user's choice through two callbacks; it
 * keeps no sign-in state of its own. `loading` and `waitingForToken` look the same, an animation
 * with a cancel button, because the user is waiting in both. `success` shows a check mark and no
 * button below it, so moving on is left to the parent. `failed` shows the reason, with one button
 * to retry and one to go back. In `idle`, the middle and the button area stay empty.
 */
import { getTheme } from '@kelvo/theme';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { ErrorDrawing } from '../../../../UI/icons';
import { MainLayout } from '../../../../UI/layouts';
import { BaseAnimationCheck, LoadingAnimation, LottieAnimation } from '../../../../UI/overlays';
import { Text } from '../../../../UI/text';
import { type AuthState } from '../hooks/useGesundheitsIDAuth';

interface InsurerSignInStatusProps {
  /**
   * Also becomes part of the scroll view's test ID, for example `healthID_failed`, so renaming a
   * state changes that ID.
   */
  state: AuthState;
  /** The server's reason for the failure. When omitted, a general text is shown. */
  refusal?: string;
  onRetry: () => void;
  /**
   * Called both by the cancel button during the wait and by the back button after a failure, so
   * the handler must cope with either state.
   */
  onCancel: () => void;
}

/** The progress of the sign-in at the user's health insurer. */
export function InsurerSignInStatus({ state, refusal, onRetry, onCancel }: InsurerSignInStatusProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  // Created once per mount, so that a new render, such as one caused by a changed `refusal`,
  // passes the same source to the animation.
  const check = useMemo(() => BaseAnimationCheck(), []);
  const isAway = state === 'loading' || state === 'waitingForToken';
  return (
    <MainLayout isSafeArea showBackBtn>
      <ScrollView testID={`healthID_${state}`} aria-live="polite" contentContainerStyle={styles.middle}>
        {isAway && <LoadingAnimation />}
        {state === 'success' && (
          <>
            <LottieAnimation source={check} loop={false} style={styles.picture} />
            <Text style={[styles.text, { color: colors.black }]}>
              {formatMessage({ id: 'onboarding.2FA.gesundheits-ID.successstate.text' })}
            </Text>
          </>
        )}
        {state === 'failed' && (
          <>
            <ErrorDrawing width={80} height={80} />
            <Text accessibilityRole="header" style={[styles.title, { color: colors.black, fontFamily: fonts.BlackerProDisplayBold }]}>
              {formatMessage({ id: 'onboarding.2FA.gesundheits-ID.failed.header' })}
            </Text>
            <Text style={[styles.text, { color: colors.darkGrey }]}>
              {refusal || formatMessage({ id: 'onboarding.2FA.gesundheits-ID.failed.text' })}
            </Text>
          </>
        )}
      </ScrollView>
      <View style={styles.buttons}>
        {isAway && (
          <TemplateButton
            title={formatMessage({ id: 'onboarding.2FA.gesundheits-ID.loadingstate.greenbutton' })}
            onPress={onCancel}
            testID="cancel-button"
            accessibilityLabel="Cancel"
          />
        )}
        {state === 'failed' && (
          <>
            <TemplateButton
              title={formatMessage({ id: 'onboarding.2FA.gesundheits-ID.failed.retrybutton' })}
              onPress={onRetry}
              testID="retry-button"
              accessibilityLabel="Retry"
            />
            <TemplateTextButton
              title={formatMessage({ id: 'onboarding.2FA.gesundheits-ID.failed.registration.whitebutton' })}
              onPress={onCancel}
              testID="back-button"
              accessibilityLabel="back"
            />
          </>
        )}
      </View>
    </MainLayout>
  );
}

/**
 * `flexGrow` lets the content fill the scroll view and be centred when it is short, yet still grow
 * and scroll when a long refusal or large type needs more room. The buttons lie outside the scroll
 * view and stay in view.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, gap: 16 },
  picture: { width: 80, height: 80 },
  title: { fontSize: 22, lineHeight: 32, textAlign: 'center' },
  text: { textAlign: 'center' },
  buttons: { paddingHorizontal: 15, paddingBottom: 15 },
});
