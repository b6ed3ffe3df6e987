import { fireEvent } from '@kelvo/analytics';
import { type QuestionnaireBlock } from '@kelvo/core/Api';
import { onBackPress } from '@kelvo/platform/backButton';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';

export function sendEvent(action: string, params: Record<string, unknown>): void {
  void fireEvent({ name: `questionnaire:${action}`, params });
}

export const blockParams = ({ id, name }: QuestionnaireBlock) => ({ blockId: id, sectionName: name });

/** Tells of each time that the screen is in front and at rest. */
export function useOpenEvent(action: string, questionnaire: string): void {
  useFocusEffect(
    useCallback(() => {
      const waiting = runAfterInteractions(() => {
        sendEvent(action, { questionnaire });
      });
      return () => {
        waiting.cancel();
      };
    }, [action, questionnaire]),
  );
}

/** The phone's back key, while the screen is in front. Who answers true has taken the press. */
export function useBackKey(handler: () => boolean): void {
  const press = useEffectEvent(handler);
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? onBackPress(() => press()) : undefined), [isFocused]);
}
