/*
 * Draws what an overlay shows for a given status: a background over the whole screen, then an
 * animation or error drawing, the texts, an optional progress bar and any buttons. It has no state
 * or timing of its own, so the caller decides the status and picks the matching texts. The content
 * scrolls if it is higher than the screen.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { ProgressBar } from '../controls/ProgressBar';
import { ErrorDrawing } from '../icons';
import { Text } from '../text';
import { BaseAnimation } from './BaseAnimation';
import { BaseAnimationCheck } from './BaseAnimationCheck';
import { LottieAnimation } from './LottieAnimation';

export type OverlayStatus = 'loading' | 'success' | 'error';

/** The props that `LoadingOverlay` and `StatusOverlay` have in common. */
export interface OverlayProps {
  loading?: boolean;
  message?: string;
  description?: string;
  success?: boolean;
  /**
   * `LoadingOverlay` shows this instead of `message` during the success, and doesn't fall back to
   * `message` when it is missing.
   */
  successMessage?: string;
  successDescription?: string;
  /** Called after the success was shown for `successDelay` ms. */
  onSuccess?: () => void;
  successDelay?: number;
  /**
   * `LoadingOverlay` never passes the status "error" on. It uses this flag only to choose its
   * phase and for `useOutcome`.
   */
  error?: boolean;
  onError?: () => void;
  /** 0 to 1 */
  progress?: number;
  /** Opacity of the white background that covers the screen. */
  bgOpacity?: number;
}

interface OverlayContentProps extends Pick<OverlayProps, 'message' | 'description' | 'progress' | 'bgOpacity'> {
  status: OverlayStatus;
  /**
   * The greatest width of the description in points. Without it, only the text column limits the
   * width.
   */
  descriptionWidth?: number;
  /** Buttons, shown below everything else. */
  children?: ReactNode;
}

/** The content of both overlays: a picture for the status, and the texts below it. */
export function OverlayContent({
  status,
  message,
  description,
  descriptionWidth,
  progress,
  bgOpacity = 0.95,
  children,
}: OverlayContentProps) {
  const { colors } = getTheme();
  const { formatMessage } = useIntl();
  const isSuccess = status === 'success';
  // `LottieAnimation` restarts when its source is a new object, so the data is kept until the
  // status changes to or from "success". A new message or progress value then leaves the animation
  // running.
  const animation = useMemo(() => (isSuccess ? BaseAnimationCheck() : BaseAnimation()), [isSuccess]);
  // The live region stays mounted while its texts change, so that screen readers announce them.
  // While loading without a message, an element without visible content says "Loading..." instead.
  // The bar is compared with undefined, so a progress of 0 still shows an empty bar.
  return (
    <>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.white, opacity: bgOpacity }]} />
      <ScrollView contentContainerStyle={styles.screen}>
        <View style={styles.middle}>
          {status === 'error' ? (
            <View>
              <ErrorDrawing width={80} height={80} />
            </View>
          ) : (
            <LottieAnimation key={status} source={animation} loop={!isSuccess} style={styles.picture} />
          )}
          <View aria-live="polite" style={styles.texts}>
            {message ? (
              <Text style={[styles.text, { color: status === 'error' ? colors.darkOrange : colors.black }]}>{message}</Text>
            ) : (
              status === 'loading' && (
                <View
                  accessibilityRole="progressbar"
                  accessibilityLabel={formatMessage({ id: '_common.loading...', defaultMessage: 'Loading...' })}
                />
              )
            )}
            {Boolean(description) && (
              <Text type="small" style={[styles.text, { color: colors.grey, maxWidth: descriptionWidth }]}>
                {description}
              </Text>
            )}
          </View>
          {progress !== undefined && (
            <ProgressBar
              aria-label={message ?? formatMessage({ id: '_common.loading...', defaultMessage: 'Loading...' })}
              progress={progress}
              progressTintColor={colors.primary}
              styleAttr="Horizontal"
              indeterminate={false}
              style={styles.progress}
            />
          )}
        </View>
        {children}
      </ScrollView>
    </>
  );
}

/**
 * `screen` is at least as high as the scroll view and `middle` takes the space left over, which
 * centres the picture and texts and pushes the buttons to the lower edge.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  picture: { width: 80, height: 80 },
  texts: { width: '75%', alignItems: 'center', marginTop: 16, gap: 8 },
  text: { textAlign: 'center' },
  progress: { width: 200, marginTop: 16 },
});
