import { useUserGroups } from '@kelvo/core/Account';
import { emitQuestionnaireT0Completed, useQuestionnaireStatus } from '@kelvo/core/Features/HealthProgram';
import { setReminders } from '@kelvo/core/Notifications';

import { QuestionnaireScreen } from './QuestionnaireScreen';
import { useAccountOptions } from './useAccountOptions';

/** A questionnaire for a signed-in user. His program hears when it was the one that it begins with; the control group has none. */
export function AppQuestionnaireScreen() {
  const { userInControlGroup } = useUserGroups();
  const { t0Completed, refetchT0Status } = useQuestionnaireStatus();
  const tellProgram = async () => {
    void setReminders(); // the phone would still ask for this questionnaire
    const { data } = await refetchT0Status();
    if (!userInControlGroup && t0Completed === false && data?.t0Completed) {
      emitQuestionnaireT0Completed();
    }
  };
  return <QuestionnaireScreen {...useAccountOptions()} onCompleted={() => void tellProgram()} />;
}
