import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { NewWeekUnlockedModalSvg, ProgramPersonalisedModalSvg } from '../../../Images/ProgramIllustrations';
import { acknowledge } from './acknowledge';
import { LoaderComponent } from './LoaderComponent';
import { MilestoneCard } from './MilestoneCard';

/** Shown when the entry questionnaire is completed and the first week is unlocked. If the user leaves before the end, it appears again. */
export function QuestionnaireT0CompletedModal() {
  const navigation = useNavigation();
  const [step, setStep] = useState<'loader' | 'personalised' | 'week_unlocked'>('loader');
  const button = 'programs.modal.programpersonalized.greenbutton';
  if (step === 'loader') {
    return (
      <LoaderComponent
        onComplete={() => {
          setStep('personalised');
        }}
      />
    );
  }
  if (step === 'personalised') {
    return (
      <MilestoneCard
        svg={ProgramPersonalisedModalSvg}
        title="programs.modal.programpersonalized.title"
        text="articles.programs.contentChangesBasedOnSymptoms"
        button={button}
        onPress={() => {
          setStep('week_unlocked');
        }}
      />
    );
  }
  return (
    <MilestoneCard
      svg={NewWeekUnlockedModalSvg}
      title="programs.modal.newweekunlocked.title"
      text="programs.modal.newweekunlocked.text"
      week={1}
      button={button}
      onPress={() => {
        acknowledge('week_unlocked');
        navigation.goBack();
      }}
    />
  );
}
