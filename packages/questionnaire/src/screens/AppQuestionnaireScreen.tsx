import { useUserGroups } from '@kelvo/core/Account';
import { emitQuestionnaireT0Completed, useQuestionnaireStatus } from '@kelvo/core/Features/HealthProgram';
import { setReminders } from '@kelvo/core/Notifications';

import { QuestionnaireScreen } from './QuestionnaireScreen';
import { useAccountOptions } from './useAccountOptions';

/**
 * A questionnaire for a signed-in user. Notifies the health program when its first questionnaire is completed, except for the control
 * group, which has no program.
 */
export function AppQuestionnaireScreen() {
  const { userInControlGroup } = useUserGroups();
  const { t0Completed, refetchT0Status } = useQuestionnaireStatus();
  const tellProgram = async () => {
    void setReminders(); // otherwise the phone would still remind the user of this questionnaire
    const { data } = await refetchT0Status();
    if (!userInControlGroup && t0Completed === false && data?.t0Completed) {
      emitQuestionnaireT0Completed();
    }
  };
  return <QuestionnaireScreen {...useAccountOptions()} onCompleted={() => void tellProgram()} />;
}
