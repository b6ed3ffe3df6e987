import { type RouteProp, useRoute } from '@react-navigation/native';

import { FLARE_UP } from '../../../Account';
import { FlareUpHeaderSvg } from '../../../Images/ProgramIllustrations';
import { useFormatMessage } from '../../../Language';
import { MessagePage } from '../components/MessagePage';
import { type CheckRoutes, useCheckNavigation } from '../hooks/useCheckNavigation';

export function FlareUpIntroScreen() {
  const formatMessage = useFormatMessage();
  const { openProgram } = useCheckNavigation();
  const { phase } = useRoute<RouteProp<CheckRoutes, 'FlareUpIntroScreen'>>().params ?? {};
  const prefix = phase === FLARE_UP ? 'flareup' : 'postflareup';
  return (
    <MessagePage
      picture={<FlareUpHeaderSvg aria-hidden />}
      heading={formatMessage({ id: `${prefix}.IntroModal.Header` })}
      title={formatMessage({ id: `${prefix}.IntroModal.Title` })}
      text={formatMessage({ id: `${prefix}.IntroModal.text` })}
      button={{
        testID: 'flare_up_mode_button',
        accessibilityLabel: 'Flare up mode button',
        title: formatMessage({ id: `${prefix}.IntroModal.greenbutton` }),
        onPress: openProgram,
      }}
    />
  );
}
