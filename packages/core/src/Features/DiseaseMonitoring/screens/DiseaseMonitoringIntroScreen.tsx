import { type RouteProp, useRoute } from '@react-navigation/native';

import { IntroSvg } from '../../../Images/DiseaseMonitoring';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { Header } from '../components/Header';
import { InfoBox } from '../components/InfoBox';
import { MessagePage } from '../components/MessagePage';
import { type CheckRoutes, useCheckNavigation } from '../hooks/useCheckNavigation';

export function DiseaseMonitoringIntroScreen() {
  const formatMessage = useFormatMessage();
  const { navigation } = useCheckNavigation();
  const { noClose } = useRoute<RouteProp<CheckRoutes, 'DiseaseMonitoringIntro'>>().params ?? {};
  return (
    <MessagePage
      header={<Header disabled={noClose} onRightButtonPress={() => navigation.goBack()} />}
      picture={<IntroSvg aria-hidden />}
      heading={formatMessage({ id: 'disease.monitoring.intro.header' })}
      title={formatMessage({ id: 'disease.monitoring.Intro.title' })}
      button={{
        testID: 'startButton',
        title: formatMessage({ id: 'disease.monitoring.intro.greenbutton' }),
        onPress: () => navigation.navigate(ScreenNames.DiseaseMonitoringQuestionnaire, { noClose }),
      }}
    >
      <InfoBox message={formatMessage({ id: 'disease.monitoring.intro.text' })} />
    </MessagePage>
  );
}
