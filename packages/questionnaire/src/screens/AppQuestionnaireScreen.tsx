import { useUserGroups } from '@kelvo/core/Account';
import { emitQuestionnaireT0Completed, useQuestionnaireStatus } from '@kelvo/core/Features/HealthProgram';
import { setReminders } from '@kelvo/core/Notifications';

import { QuestionnaireScreen } from './QuestionnaireScreen';
import { useAccountOptions } from './useAccountOptions';

/**
 * A questionnaire for a signed-in user. Once the first questionnaire of the health program is completed, this notifies the program, except
 * in the control group's reduced app, which has none.
 */
export function AppQuestionnaireScreen() {
  const { hasShamApp } = useUserGroups();
  const { t0Completed, refetchT0Status } = useQuestionnaireStatus();
  const tellProgram = async () => {
    void setReminders(); // otherwise the phone would still remind the user of this questionnaire
    const { data } = await refetchT0Status();
    if (!hasShamApp && t0Completed === false && data?.t0Completed) {
      emitQuestionnaireT0Completed();
    }
  };
  return <QuestionnaireScreen {...useAccountOptions()} onCompleted={() => void tellProgram()} />;
}
