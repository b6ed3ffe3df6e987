/*
 * Draws the dashboard from the questionnaires query and the user's data. The first load shows only
 * a spinner; after that, the greeting, a warning if a retry is possible, and the cards appear
 * together. Two effects run beside the rendering: one fills the header with buttons, the other
 * reports the user's disease and groups.
 */
import { fireEvent } from '@kelvo/analytics';
import { useTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../../Account';
import { ScreenNames, useDeepLinks } from '../../../Routes';
import { OfflineWarning } from '../../../UI/overlays';
import { useProgramModals, useRefetchOnFocus } from '../../HealthProgram';
import { useTermsAndConditionsModals } from '../../TwoFactorAuthentication';
import { Greeting } from '../components/Greeting';
import { HeaderControl } from '../components/HeaderControl';
import { QuestionnaireCard } from '../components/QuestionnaireCard';
import { useQuestionnaires } from '../hooks/useQuestionnaires';
import { Loading } from '../../../UI/loading';

/** The home screen of the study's control group, which shows only questionnaires. */
export function DashboardScreen() {
  const navigation = useNavigation();
  const { theme } = useTheme();
  const userMetaData = useUserMetaData((user) => user);
  const { questionnaires, isLoading, retry, refetch } = useQuestionnaires();
  // These hooks must stay above the early return for loading, because React needs the same hooks
  // in the same order on each render.
  useRefetchOnFocus(refetch);
  useDeepLinks();
  useProgramModals();
  useTermsAndConditionsModals();

  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its buttons.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderControl name="Profile" route={ScreenNames.Profile} size={30} />,
      headerRight: () => <HeaderControl name="Chat" route={ScreenNames.ChatStack} size={25} />,
    });
  }, [navigation, theme]);

  useEffect(() => {
    if (userMetaData?.diseases) {
      const { diseases, groups } = userMetaData;
      // Only the first disease is sent. An empty list also passes the check above, and `disease`
      // is then undefined.
      void fireEvent({ name: 'app_status_sync', params: { disease: diseases[0], groups }, once: true });
    }
  }, [userMetaData]);

  // True only while a fetch runs without any data yet. A later refetch keeps the cards on screen.
  if (isLoading) {
    return (
      <View style={styles.loading}>
        <Loading color={theme.colors.primary} />
      </View>
    );
  }
  // The warning and the list don't exclude each other: cards that were loaded before stay visible
  // below the warning. The index passed as `position` becomes the week on the card, so sorting or
  // filtering here changes the labels.
  return (
    <ScrollView testID="sham_app_dashboard" contentContainerStyle={styles.page}>
      <Greeting />
      {retry && <OfflineWarning onRetry={retry} />}
      {questionnaires?.map((questionnaire, position) => (
        <QuestionnaireCard key={questionnaire.id} questionnaire={questionnaire} position={position} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { padding: 24, paddingTop: 8, gap: 16 },
});
