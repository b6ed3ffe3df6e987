import { ScreenNames, TwoFactorAuthenticationScreenNames } from '@kelvo/core/Routes';
import { useBackKey } from '@kelvo/core/UI/layouts';
import { type NavigationProp, type ParamListBase, StackActions, useNavigation } from '@react-navigation/native';

import { useQuestionnaire } from '../flow/QuestionnaireContext';

/** During the sign-up, each way out leads on into the app: the steps before the results are done. */
function useSignUpExit(): (() => void) | undefined {
  const host = useNavigation().getParent()?.getState();
  const { onExit } = useQuestionnaire();
  return host?.routes[host.index]?.name === TwoFactorAuthenticationScreenNames.OnboardingQuestionnaire ? onExit : undefined;
}

/** The results are the first page of the questionnaire's own stack: what they close belongs to the stack around it. */
export function useWaysOut() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const exit = useSignUpExit();
  return {
    /** The questionnaire, and the article that led to it. */
    closeBoth: exit ?? (() => navigation.dispatch(StackActions.pop(2))),
    toStart: exit ?? (() => navigation.dispatch(StackActions.popToTop())),
    toChat: exit ?? (() => navigation.navigate(ScreenNames.ChatStack)),
  };
}

/** The phone's back key is a way out, too. */
export function useBackLeadsOn(): void {
  const exit = useSignUpExit();
  useBackKey(() => {
    exit?.();
    return true;
  }, exit !== undefined);
}
