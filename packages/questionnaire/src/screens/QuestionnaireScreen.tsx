import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { type CompletionScreenType } from '../flow/completionScreenType';
import { useOpenEvent } from '../flow/events';
import { QuestionnaireNavigator } from '../flow/QuestionnaireNavigator';
import { QuestionnaireProvider } from '../flow/QuestionnaireProvider';
import { RetryUI } from '../flow/RetryUI';

interface QuestionnaireScreenProps {
  completionScreenType?: CompletionScreenType;
  userGroups?: readonly string[];
  /** Called when the user leaves the questionnaire. By default, it goes back. */
  onExit?: () => void;
  onCompleted?: () => void;
  /** Study members get no close button, except on the question pages, where `canSkip` decides. */
  isRCTUser?: boolean;
  canSkip?: boolean;
}

const noGroups: readonly string[] = [];

/** Runs the questionnaire that the route names. */
export function QuestionnaireScreen({ userGroups = noGroups, onExit, isRCTUser = false, ...provided }: QuestionnaireScreenProps) {
  const navigation = useNavigation();
  const { slug = '' } = (useRoute().params ?? {}) as { slug?: string };
  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
  }, [navigation]);
  useOpenEvent('open', slug);
  if (!slug) {
    return <RetryUI />;
  }
  return (
    <QuestionnaireProvider {...provided} slug={slug} userGroups={userGroups} onExit={onExit ?? (() => navigation.goBack())}>
      <QuestionnaireNavigator isRCTUser={isRCTUser} />
    </QuestionnaireProvider>
  );
}
