import { CommonActions, useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';

import { type DiseaseMonitoringResult } from '../../../Api';
import { ScreenNames } from '../../../Routes';

interface MayHold {
  /** True while the check is due: the user can't leave it before they have seen the result. */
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
    /** Returns to the Programs tab and closes the screens of the check above it. */
    openProgram: () => navigation.navigate(ScreenNames.TabNavigator, { screen: ScreenNames.ProgramV2 }, { pop: true }),
    /** Lets the user leave the check from any of its screens. Called when an error keeps them from completing it. */
    letGo: () => {
      for (const { key, params } of navigation.getState().routes) {
        if (params && 'noClose' in params && params.noClose) {
          navigation.dispatch({ ...CommonActions.setParams({ noClose: false }), source: key });
        }
      }
    },
  };
}
