import { ScreenNames, TwoFactorAuthenticationScreenNames } from '@kelvo/core/Routes';
import { useBackKey } from '@kelvo/core/UI/layouts';
import { type NavigationProp, type ParamListBase, StackActions, useNavigation } from '@react-navigation/native';

import { useQuestionnaire } from '../flow/QuestionnaireContext';

/** During the sign-up, all exits continue into the app, because the earlier steps are done. `undefined` outside the sign-up. */
function useSignUpExit(): (() => void) | undefined {
  const host = useNavigation().getParent()?.getState();
  const { onExit } = useQuestionnaire();
  return host?.routes[host.index]?.name === TwoFactorAuthenticationScreenNames.OnboardingQuestionnaire ? onExit : undefined;
}

/** The exits of the results. They act on the surrounding stack, because the results are the first page of the questionnaire's own stack. */
export function useResultExits() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const exit = useSignUpExit();
  return {
    /** Closes the questionnaire and the article that led to it. */
    closeBoth: exit ?? (() => navigation.dispatch(StackActions.pop(2))),
    toStart: exit ?? (() => navigation.dispatch(StackActions.popToTop())),
    toChat: exit ?? (() => navigation.navigate(ScreenNames.ChatStack)),
  };
}

/** During the sign-up, makes the phone's back key continue into the app, too. */
export function useBackLeadsOn(): void {
  const exit = useSignUpExit();
  useBackKey(() => {
    exit?.();
    return true;
  }, exit !== undefined);
}
