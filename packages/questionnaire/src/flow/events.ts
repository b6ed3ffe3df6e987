import { fireEvent } from '@kelvo/analytics';
import { type QuestionnaireBlock } from '@kelvo/core/Api';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

export function sendEvent(action: string, params: Record<string, unknown>): void {
  void fireEvent({ name: `questionnaire:${action}`, params });
}

export const blockParams = ({ id, name }: QuestionnaireBlock) => ({ blockId: id, sectionName: name });

/** Sends the event each time the screen gets the focus, once its animation has ended. */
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
