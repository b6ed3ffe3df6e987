import { hasRoomForPicture } from '@kelvo/app-config/constants';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { getUserGroups, getUserMetadata, useCurrentProgram, type WithAccountInfo } from '../../../Account';
import { type DiseaseMonitoringResult } from '../../../Api';
import { fetchSuggestedArticle } from '../../../Articles';
import { type Drawing } from '../../../Images';
import { DM1Svg, DM3Svg, DM4Svg, DM5Svg, DM6Svg, DM7Svg, IntroSvg } from '../../../Images/DiseaseMonitoring';
import { type MessageId, useFormatMessage } from '../../../Language';
import { useIsSeen } from '../../../Notifications';
import { ScreenNames } from '../../../Routes';
import { Text } from '../../../UI/text';
import { MessagePage } from '../components/MessagePage';
import { type CheckRoutes, useCheckNavigation } from '../hooks/useCheckNavigation';
import { introducedPhase } from '../model/introducedPhase';
import { unreadResult } from '../model/unreadResult';

interface Outcome {
  Picture: Drawing;
  title: MessageId;
  message?: MessageId;
  /** The user may be in a flare-up, and is told which symptoms need immediate help. */
  isUrgent?: true;
}

/** In the ids of the texts, "DM" is written as "md". */
const outcomes: Record<DiseaseMonitoringResult, Outcome> = {
  DM1: {
    Picture: DM1Svg,
    title: 'disease.monitoring.outcome.md1.title',
    message: 'disease.monitoring.outcome.md1.message',
    isUrgent: true,
  },
  DM2: {
    Picture: DM1Svg,
    title: 'disease.monitoring.outcome.md2.title',
    message: 'disease.monitoring.outcome.md2.message',
    isUrgent: true,
  },
  DM3: { Picture: DM3Svg, title: 'disease.monitoring.outcome.md3.title', message: 'disease.monitoring.outcome.md3.message' },
  DM4: { Picture: DM4Svg, title: 'disease.monitoring.outcome.md4.title', message: 'disease.monitoring.outcome.md4.message' },
  DM5: {
    Picture: DM5Svg,
    title: 'disease.monitoring.outcome.md5.title',
    message: 'disease.monitoring.outcome.md5.message',
    isUrgent: true,
  },
  DM6: {
    Picture: DM6Svg,
    title: 'disease.monitoring.outcome.md6.title',
    message: 'disease.monitoring.outcome.md6.message',
    isUrgent: true,
  },
  DM7: { Picture: DM7Svg, title: 'disease.monitoring.outcome.md7.title', message: 'disease.monitoring.outcome.md7.message' },
};

/** For a result that only a newer server knows. Showing no verdict is better than showing a wrong one. */
const unknownOutcome: Outcome = { Picture: IntroSvg, title: 'disease.monitoring.outcome.unknown' };

export function DiseaseMonitoringResultsScreen() {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const store = useStore<WithAccountInfo>();
  const { programId } = useCurrentProgram();
  const { navigation, openProgram } = useCheckNavigation();
  const { results } = useRoute<RouteProp<CheckRoutes, 'DiseaseMonitoringResults'>>().params ?? {};
  const result = results || 'DM1';
  // The user's groups from before the check. The server has already changed them, but `introducedPhase` needs the old ones.
  const [groups] = useState(() => getUserGroups(store.getState()));
  useEffect(() => {
    dispatch(getUserMetadata());
    dispatch(fetchSuggestedArticle(programId));
  }, [dispatch, programId]);
  const isSeen = useIsSeen();
  useEffect(() => {
    if (isSeen) {
      void unreadResult.end();
    }
  }, [isSeen]);

  const { Picture, title, message, isUrgent } = Object.hasOwn(outcomes, result) ? outcomes[result] : unknownOutcome;
  return (
    <MessagePage
      // On a small phone, the picture would push the urgent text out of view.
      picture={(!isUrgent || hasRoomForPicture()) && <Picture aria-hidden />}
      heading={formatMessage({ id: 'disease.monitoring.outcome.title' })}
      title={formatMessage({ id: title })}
      text={message && formatMessage({ id: message })}
      button={{
        testID: 'understoodButton',
        title: formatMessage({ id: '_common.understood' }),
        onPress: () => {
          const phase = introducedPhase(result, groups);
          if (phase) {
            navigation.navigate(ScreenNames.FlareUpIntroScreen, { phase });
          } else {
            openProgram();
          }
        },
      }}
    >
      {isUrgent && <Text>{formatMessage({ id: 'disease.monitoring.outcome.whomToCall' })}</Text>}
    </MessagePage>
  );
}
