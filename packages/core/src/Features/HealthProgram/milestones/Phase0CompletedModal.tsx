import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { useUserGroups } from '../../../Account';
import { Phase0CompletedModalSvg } from '../../../Images/ProgramIllustrations';
import { useError } from '../../TwoFactorAuthentication';
import { useAcknowledged } from './acknowledge';
import { MilestoneCard } from './MilestoneCard';
import { QuestionnaireUnlockedModal } from './QuestionnaireUnlockedModal';
import { useQuestionnaireSlug } from './useQuestionnaireSlug';

/** The first phase is read: on to the questionnaire with which the program begins. The study sends its members there itself. */
export function Phase0CompletedModal() {
  const navigation = useNavigation();
  const { isRCTUser } = useUserGroups();
  const { captureError } = useError();
  const { questionnaireSlug, error } = useQuestionnaireSlug(0);
  const [step, setStep] = useState<'phase0_complete' | 't0_unlocked'>('phase0_complete');
  useAcknowledged('phase0_completed');

  const fail = useEffectEvent(() => {
    captureError({ error, showToast: true });
    navigation.goBack();
  });
  useEffect(() => {
    if (error) {
      fail();
    }
  }, [error]);

  if (step === 't0_unlocked') {
    return questionnaireSlug ? <QuestionnaireUnlockedModal slug={questionnaireSlug} /> : null;
  }
  return (
    <MilestoneCard
      svg={Phase0CompletedModalSvg}
      title="programs.modal.phase0completed.title"
      text="programs.modal.phase0completed.text"
      button="programs.modal.phase0completed.greenbutton"
      onPress={() => {
        if (isRCTUser) {
          navigation.goBack();
        } else {
          LayoutAnimation.configureNext(LayoutAnimation.create(300, 'easeInEaseOut', 'opacity'));
          setStep('t0_unlocked');
        }
      }}
    />
  );
}
