import { type RouteProp, useRoute } from '@react-navigation/native';

import { FLARE_UP } from '../../../Account';
import { FlareUpHeaderSvg } from '../../../Images/ProgramIllustrations';
import { useFormatMessage } from '../../../Language';
import { MessagePage } from '../components/MessagePage';
import { type CheckRoutes, useCheckNavigation } from '../hooks/useCheckNavigation';

const textsOf = {
  flareUp: {
    heading: 'flareup.IntroModal.Header',
    title: 'flareup.IntroModal.Title',
    text: 'flareup.IntroModal.text',
    button: 'flareup.IntroModal.greenbutton',
  },
  postFlareUp: {
    heading: 'postflareup.IntroModal.Header',
    title: 'postflareup.IntroModal.Title',
    text: 'postflareup.IntroModal.text',
    button: 'postflareup.IntroModal.greenbutton',
  },
} as const;

export function FlareUpIntroScreen() {
  const formatMessage = useFormatMessage();
  const { openProgram } = useCheckNavigation();
  const { phase } = useRoute<RouteProp<CheckRoutes, 'FlareUpIntroScreen'>>().params ?? {};
  const texts = textsOf[phase === FLARE_UP ? 'flareUp' : 'postFlareUp'];
  return (
    <MessagePage
      picture={<FlareUpHeaderSvg aria-hidden />}
      heading={formatMessage({ id: texts.heading })}
      title={formatMessage({ id: texts.title })}
      text={formatMessage({ id: texts.text })}
      button={{
        testID: 'flare_up_mode_button',
        accessibilityLabel: 'Flare up mode button',
        title: formatMessage({ id: texts.button }),
        onPress: openProgram,
      }}
    />
  );
}
