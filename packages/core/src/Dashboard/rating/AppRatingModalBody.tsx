import { APPLE_APP_ID } from '@kelvo/app-config/constants';
import { alert } from '@kelvo/platform/alerts';
import { askForRating } from '@kelvo/platform/storeRating';
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { FeedbackApi } from '../../Api';
import { AppRating } from '../../Images/Dashboard';
import { type MessageId, useFormatMessage } from '../../Language';
import { ArticleButton } from '../../UI/buttons';
import { Rating } from '../../UI/controls';
import { TextInput, useUnsavedText } from '../../UI/forms';
import { closesKeyboard, useKeyboardHeight } from '../../UI/layouts';
import { Backdrop, Layer } from '../../UI/modals';
import { Text } from '../../UI/text';
import { RisingButton } from './RisingButton';

enum RatingModalStep {
  inital,
  indeterminate,
  final,
}

const headings: Record<RatingModalStep, MessageId> = {
  [RatingModalStep.inital]: 'appRatingModal.howWouldYouRateOurApp',
  [RatingModalStep.indeterminate]: 'appRatingModal.whatWouldYouImprove',
  [RatingModalStep.final]: 'appRatingModal.thankYouForYourFeedback',
};

const BEST = 5;

/** Sends the rating, and tells the server that the user has answered. Never rejects: failures are in the results. */
const send = (rating: number, message?: string) =>
  Promise.allSettled([FeedbackApi.submitFeedback({ rating, message }), FeedbackApi.submitFeedbackTracker({ submission: true })]);

const decline = () => FeedbackApi.submitFeedbackTracker({ submission: false }).catch(() => undefined); // the server asks again another day

interface AppRatingModalBodyProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  rounded?: boolean;
}

/** Asks for stars first. The best rating leads to the app store; with a lower one, users can write what they would improve. */
export function AppRatingModalBody({ isOpen, setIsOpen, rounded = true }: AppRatingModalBodyProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const keyboardHeight = useKeyboardHeight();
  const [step, setStep] = useState(RatingModalStep.inital);
  useTapPause(isOpen && step);
  const [rating, setRating] = useState(0);
  const [message, setMessage] = useState('');
  useUnsavedText('appRating', message, setMessage);
  const [isSending, setSending] = useState(false);
  const afterClosing = useRef<() => unknown>(undefined);

  const close = (then?: () => unknown) => {
    afterClosing.current = then;
    setIsOpen(false);
  };
  const reset = () => {
    setMessage('');
    setRating(0);
    setStep(RatingModalStep.inital);
    afterClosing.current?.();
    afterClosing.current = undefined;
  };
  const goOn = async () => {
    Keyboard.dismiss();
    if (rating === BEST) {
      askForRating(APPLE_APP_ID, () => close(() => send(BEST)));
    } else if (step === RatingModalStep.inital) {
      setStep(RatingModalStep.indeterminate);
    } else {
      setSending(true);
      const answers = await send(rating, message);
      setSending(false);
      if (answers.every(({ status }) => status === 'fulfilled')) {
        setMessage('');
        setStep(RatingModalStep.final);
      } else {
        alert(formatMessage({ id: '_common.error' }), formatMessage({ id: '_common.errorTryAgain' }));
      }
    }
  };

  const heading = formatMessage({ id: headings[step] });
  const buttonText = rating === BEST ? 'appRatingModal.submitRating' : 'appRatingModal.submitFeedback';
  const stars = (isDisabled: boolean) => (
    <Rating key={`${isDisabled}`} defaultRating={rating} isDisabled={isDisabled} onRate={setRating} style={styles.stars} />
  );
  return (
    <Layer isVisible={isOpen} onHidden={reset} label={heading}>
      <View {...closesKeyboard} style={[styles.screen, { paddingBottom: 16 + keyboardHeight }]}>
        <View style={[StyleSheet.absoluteFill, styles.dimmed]}>
          <Backdrop color={colors.dusk} />
        </View>
        <View testID="app_rating_modal" style={[styles.card, { backgroundColor: colors.white, borderRadius: rounded ? 16 : 0 }]}>
          <ScrollView keyboardShouldPersistTaps="handled">
            {step !== RatingModalStep.indeterminate && (
              <View style={[styles.band, { backgroundColor: colors.primary }]}>
                <AppRating />
              </View>
            )}
            <View style={styles.content}>
              {step === RatingModalStep.indeterminate && stars(true)}
              <Text type="header4" accessibilityRole="header" style={styles.centred}>
                {heading}
              </Text>
              {step === RatingModalStep.inital && (
                <>
                  <Text style={styles.centred}>{formatMessage({ id: 'appRatingModal.yourReviewImpactsLives' })}</Text>
                  {stars(false)}
                </>
              )}
              {step === RatingModalStep.indeterminate && (
                <TextInput
                  multiline
                  autoCorrect
                  maxLength={5000} // the server cuts off the rest
                  testID="app_rating_message"
                  maxFontSizeMultiplier={1}
                  accessibilityLabel={heading}
                  placeholder={formatMessage({ id: 'appRatingModal.tellUsAboutYourExperience' })}
                  value={message}
                  onChangeText={setMessage}
                  style={styles.message}
                />
              )}
              {step === RatingModalStep.final ? (
                <>
                  <Text style={styles.centred}>{formatMessage({ id: 'appRatingModal.weAppreciateYourSupport' })}</Text>
                  <ArticleButton testID="app_rating_done" text={formatMessage({ id: 'appRatingModal.gotIt' })} onPress={() => close()} />
                </>
              ) : (
                <View>
                  <RisingButton
                    isShown={rating > 0}
                    disabled={isSending}
                    text={formatMessage({ id: isSending ? '_common.loading...' : buttonText })}
                    onPress={() => void goOn()}
                  />
                  <ArticleButton
                    type="text"
                    testID="app_rating_not_now"
                    text={formatMessage({ id: 'appRatingModal.notNow' })}
                    onPress={() => close(decline)}
                  />
                </View>
              )}
            </View>
          </ScrollView>
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, paddingTop: 16 },
  dimmed: { opacity: 0.6 },
  card: { flexShrink: 1, overflow: 'hidden' },
  band: { height: 135, alignItems: 'center', justifyContent: 'flex-end' },
  content: { padding: 24, gap: 12 },
  centred: { textAlign: 'center' },
  stars: { marginVertical: 4 },
  message: { height: 227, marginBottom: 0, textAlignVertical: 'top' },
});
