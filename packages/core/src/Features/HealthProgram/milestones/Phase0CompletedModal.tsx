import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { useUserGroups } from '../../../Account';
import { Phase0CompletedModalSvg } from '../../../Images/ProgramIllustrations';
import { useAcknowledged } from './acknowledge';
import { MilestoneCard } from './MilestoneCard';
import { QuestionnaireUnlockedModal } from './QuestionnaireUnlockedModal';

/** Shown when the first phase is completed. Leads to the entry questionnaire, except for study members: the study sends them there. */
export function Phase0CompletedModal() {
  const navigation = useNavigation();
  const { isRCTUser } = useUserGroups();
  const [step, setStep] = useState<'phase0_complete' | 't0_unlocked'>('phase0_complete');
  useAcknowledged('phase0_completed');

  if (step === 't0_unlocked') {
    return <QuestionnaireUnlockedModal />;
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
