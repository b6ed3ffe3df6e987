/*
 * Reduces the flags `loading`, `success` and `error` to one status, picks the texts for it and
 * decides whether the layer is visible. The caller owns the flags; the component keeps the ones it
 * last saw and whether the layer was closed, by "Cancel" or at the end of the success delay. A
 * change of the flags is noticed during rendering and can open the layer again, while `useOutcome`
 * runs the callbacks from effects and a timer.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useIntl } from '../../Language';
import { TemplateButton } from '../buttons';
import { Layer } from '../modals/Layer';
import { testConstants } from '../testIds';
import { OverlayContent, type OverlayProps, type OverlayStatus } from './OverlayContent';
import { useOutcome } from './useOutcome';

export interface StatusOverlayProps extends OverlayProps {
  loading: boolean;
  errorMessage?: string;
  errorDescription?: string;
  /** Called by the button "Try again". Without it, an error has neither this button nor "Cancel". */
  onErrorCallToAction?: () => void;
  /** Hides the overlay, whatever the other props are. */
  forceCloseOverlay?: boolean;
  /** Called when the overlay has disappeared. Until then it traps the focus, so the next page can't set it. */
  onHidden?: () => void;
}

/** Covers the screen during a call to the server, then shows its success or error. */
export function StatusOverlay({
  loading,
  success = false,
  error = false,
  onSuccess,
  successDelay = 2000,
  onError,
  onErrorCallToAction,
  bgOpacity,
  progress,
  forceCloseOverlay = false,
  onHidden,
  ...texts
}: StatusOverlayProps) {
  const [isClosed, setClosed] = useState(false);
  const [seen, setSeen] = useState({ loading, success, error });
  // Compared during rendering, not in an effect, so that the new flags are not drawn with an
  // outdated `isClosed`. `setSeen` must run in this branch: otherwise the condition would stay
  // true and React would stop with an error after too many renders.
  if (seen.loading !== loading || seen.success !== success || seen.error !== error) {
    setSeen({ loading, success, error });
    // A change to success alone keeps `isClosed`. If the delay ran out while `loading` was still
    // true, the end of loading would otherwise show the same success a second time.
    if (error || loading || !success) {
      setClosed(false);
    }
  }

  useOutcome({
    error,
    onError,
    isSuccessShown: success,
    successDelay,
    onSuccessSeen: () => {
      // The caller may leave `success` true, so it is this state that takes the layer away.
      setClosed(true);
      onSuccess?.();
    },
  });

  // `forceCloseOverlay` only hides the layer: `useOutcome` doesn't look at it, so the callbacks
  // still run.
  const isShown = (loading || success || error) && !isClosed && !forceCloseOverlay;
  const succeeded: OverlayStatus = success ? 'success' : 'loading';
  // With `loading` and `success` both true, the success is shown; an error wins over both.
  const status = error ? 'error' : succeeded;
  const { message, description } = textsOf(status, texts);
  return (
    <>
      {/* Invisible. Automated tests can read here whether a request is running. */}
      <Text aria-hidden style={styles.invisible}>
        {String(loading)}
      </Text>
      <Layer isVisible={isShown} animationType="none" onHidden={onHidden}>
        <OverlayContent status={status} message={message} description={description} progress={progress} bgOpacity={bgOpacity}>
          {error && onErrorCallToAction && (
            <ErrorButtons
              onRetry={onErrorCallToAction}
              onCancel={() => {
                // The caller isn't told, and its `error` stays true. The next change of the flags
                // opens the layer again, unless it leaves only `success` set.
                setClosed(true);
              }}
            />
          )}
        </OverlayContent>
      </Layer>
    </>
  );
}

type Texts = Pick<
  StatusOverlayProps,
  'message' | 'description' | 'successMessage' | 'successDescription' | 'errorMessage' | 'errorDescription'
>;

function textsOf(status: OverlayStatus, texts: Texts) {
  const all = {
    loading: { message: texts.message, description: texts.description },
    success: { message: texts.successMessage, description: texts.successDescription },
    error: { message: texts.errorMessage, description: texts.errorDescription },
  };
  return all[status];
}

function ErrorButtons({ onRetry, onCancel }: { onRetry: () => void; onCancel: () => void }) {
  const { formatMessage } = useIntl();
  const testID = testConstants.errorOverlay.callToActionButton;
  return (
    <View style={styles.buttons}>
      <TemplateButton
        testID={testID}
        title={formatMessage({ id: 'onboarding.2FA.biometricid.setup.biometric.failed.greenbutton', defaultMessage: 'Try again' })}
        onPress={onRetry}
      />
      <TemplateButton
        testID={testID}
        title={formatMessage({ id: '_common.cancel', defaultMessage: 'Cancel' })}
        onPress={onCancel}
        style={{ backgroundColor: getTheme().colors.darkOrange }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  invisible: { fontSize: 0, opacity: 0, height: 0.1 },
  buttons: { paddingBottom: 70, paddingHorizontal: 15, gap: 20 },
});
