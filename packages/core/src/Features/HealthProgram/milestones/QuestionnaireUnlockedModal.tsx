import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { useUserGroups } from '../../../Account';
import { T0QuestionnaireUnlockedModalSvg } from '../../../Images/ProgramIllustrations';
import { ScreenNames } from '../../../Routes';
import { type DueQuestionnaire } from '../programEvents';
import { type Milestone, useAcknowledged } from './acknowledge';
import { MilestoneCard } from './MilestoneCard';

interface Params {
  slug?: DueQuestionnaire;
  /** The milestone that the server reported. Omitted when the app opened this modal by itself. */
  modalKey?: Milestone;
}

/** Invites the user to the questionnaire from the route params. */
export function QuestionnaireUnlockedModal() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, Params | undefined>>>();
  useAcknowledged(params?.modalKey);
  const { hasShamApp } = useUserGroups();
  // Only the entry questionnaire unlocks the program, and the control group's reduced app has no program.
  const opensProgram = !hasShamApp && (params?.modalKey ?? 't0_questionnaire_reminder') === 't0_questionnaire_reminder';
  const slug = params?.slug?.questionnaire_slug;
  const close = () => {
    navigation.goBack();
  };
  return (
    <MilestoneCard
      svg={T0QuestionnaireUnlockedModalSvg}
      title="programs.modal.T0unlocked.title"
      text={opensProgram ? 'programs.modal.T0unlocked.text' : 'programs.modal.questionnaireUnlocked.text'}
      button="programs.modal.T0unlocked.greenbutton"
      onPress={() => {
        close();
        if (slug) {
          navigation.navigate(ScreenNames.Questionnaire, { slug });
        }
      }}
      otherButton="programs.modal.T0unlocked.whitebutton"
      onOtherPress={close}
    />
  );
}
