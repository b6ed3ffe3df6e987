import { useFormatMessage } from '@kelvo/core/Language';
import { lazyScreens } from '@kelvo/core/SecureStart';
import { BACK_BUTTON_CONFIG, BackButton, movingCard, movingModal } from '@kelvo/core/UI/headers';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType } from 'react';

import { CloseIcon, QuestionnaireCloseButton } from '../components/QuestionnaireCloseButton';
import { SectionHeaderTitle } from '../components/SectionHeaderTitle';
import { CompletionScreen } from '../screens/CompletionScreen';
import { CouponScreen } from '../screens/CouponScreen';
import { MainIntroScreen } from '../screens/MainIntroScreen';
import { ProgressOverviewScreen } from '../screens/ProgressOverviewScreen';
import { QuestionsScreen } from '../screens/QuestionsScreen';
import { SectionIntroBackButton, SectionIntroScreen } from '../screens/SectionIntroScreen';
import { SectionOutroBackButton, SectionOutroScreen } from '../screens/SectionOutroScreen';
import { SectionsOverviewBackButton, SectionsOverviewScreen } from '../screens/SectionsOverviewScreen';
import { useQuestionnaire } from './QuestionnaireContext';
import { QuestionnaireScreenNames as Names } from './screenNames';

const Stack = createStackNavigator();
const results = lazyScreens(() => import('../results'));

function CloseOverview() {
  const navigation = useNavigation();
  return <CloseIcon testID="questionnaire-overview-close-button" onPress={() => navigation.goBack()} />;
}

/**
 * Starts at the page that fits the user's progress: the intro, the sections overview or, for a completed questionnaire, the last page.
 * When the user completes the questionnaire, the provider unmounts this navigator and mounts a new one, which starts at the last page.
 */
export function QuestionnaireNavigator({ isRCTUser }: { isRCTUser: boolean }) {
  const formatMessage = useFormatMessage();
  const { submission } = useQuestionnaire();
  const { colors, fonts } = getTheme();
  const hasBegun = Boolean(submission?.answers.length);
  const first = !hasBegun ? Names.MainIntro : submission?.completed ? Names.Completion : Names.SectionsOverview;

  const shared: StackNavigationOptions = {
    ...movingCard,
    ...BACK_BUTTON_CONFIG,
    headerTitleAlign: 'center',
    headerTintColor: colors.primary,
    headerBackImage: () => <BackButton iconColor={colors.primary} />,
    headerRight: isRCTUser ? undefined : () => <QuestionnaireCloseButton />,
    cardStyle: [movingCard.cardStyle, { backgroundColor: colors.white }],
    gestureEnabled: false,
  };
  const noBack = { headerLeft: () => null };
  const routes: [name: string, component: ComponentType, options?: StackNavigationOptions][] = [
    [Names.SectionsOverview, SectionsOverviewScreen, { headerLeft: () => <SectionsOverviewBackButton /> }],
    [
      Names.ProgressOverview,
      ProgressOverviewScreen,
      {
        ...movingModal,
        ...noBack,
        title: formatMessage({ id: 'questionnaires.v3.section.overview.modal.header' }),
        headerTitleStyle: { fontFamily: fonts.semibold },
        headerRight: () => <CloseOverview />,
      },
    ],
    [Names.MainIntro, MainIntroScreen],
    [Names.SectionIntro, SectionIntroScreen, { headerTitle: SectionHeaderTitle, headerLeft: () => <SectionIntroBackButton /> }],
    [Names.SectionOutro, SectionOutroScreen, { headerTitle: SectionHeaderTitle, headerLeft: () => <SectionOutroBackButton /> }],
    [Names.Questions, QuestionsScreen, noBack],
    [Names.Completion, CompletionScreen],
    [Names.Coupon, CouponScreen, { headerTransparent: true }],
    [Names.Results, results('QuestionnaireResultsScreen'), { headerShown: false }],
    [Names.QuestionnairePdfReport, results('QuestionnairePdfReport'), { headerTitleStyle: { color: colors.primary } }],
  ];
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={shared}>
      {routes.map(([name, component, options]) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
}
