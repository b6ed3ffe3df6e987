import { CommonActions, useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';

import { type DiseaseMonitoringResult } from '../../../Api';
import { ScreenNames } from '../../../Routes';

interface MayHold {
  /** The check is due: it can't be left before its result. */
  noClose?: boolean;
}
export interface CheckRoutes extends Record<string, object | undefined> {
  DiseaseMonitoringIntro: MayHold | undefined;
  DiseaseMonitoringQuestionnaire: MayHold | undefined;
  DiseaseMonitoringResults: (MayHold & { results?: DiseaseMonitoringResult }) | undefined;
  FlareUpIntroScreen: { phase?: string } | undefined;
}

export function useCheckNavigation() {
  const navigation = useNavigation<StackNavigationProp<CheckRoutes>>();
  return {
    navigation,
    /** The Programs tab. The pages of the check, which lie above it, close. */
    openProgram: () => navigation.navigate(ScreenNames.TabNavigator, { screen: ScreenNames.ProgramV2 }, { pop: true }),
    /** From now on the check can be left on each of its pages: what keeps the user from its end is not his fault. */
    letGo: () => {
      for (const { key, params } of navigation.getState().routes) {
        if (params && 'noClose' in params && params.noClose) {
          navigation.dispatch({ ...CommonActions.setParams({ noClose: false }), source: key });
        }
      }
    },
  };
}
