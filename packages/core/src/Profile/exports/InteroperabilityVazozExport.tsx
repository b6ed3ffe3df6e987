/*
 * Offers two ways to export health scores, each run by its own mutation: a download that ends in
 * an XML file, and a transmission whose result is shown as a toast. The page has three views,
 * checked in this order: loading while a transmission runs, failure, and otherwise the
 * introduction with the download button. A failure can come from the transmission itself or from
 * the listener for GesundheitsID errors, which is why status exists beside the mutation's own
 * state. After a successful transmission the header gets a button that shares the report that was
 * sent.
 */
import { getTheme } from '@kelvo/theme';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useMutation } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { epaExportApi, handleInteroperabilityFHIRImport } from '../../Api';
import { useContectedHealthIDs, useGesundheitsIdErrorListener } from '../../Features/TwoFactorAuthentication/components';
import { useFormatMessage } from '../../Language';
import { Button, TemplateButton, TemplateTextButton } from '../../UI/buttons';
import { ErrorDrawing, Icon } from '../../UI/icons';
import { SafeAreaViewWithInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { useToast } from '../../UI/toasts';
import { exportXMLData } from './exportXMLData';
import { PatientRecordIntro } from './PatientRecordIntro';
import { Loading } from '../../UI/loading';

/**
 * Gives the server's own explanation if there is one. Other kinds of errors, null and answers
 * without that field give undefined, and the caller then falls back to a general text.
 */
const reasonOf = (error: unknown) => (isAxiosError<{ error?: string }>(error) ? error.response?.data?.error : undefined);

/** Exports the user's scores to their electronic patient record: as a file, or by a transmission from server to server. */
export function InteroperabilityVazozExport() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const toast = useToast();
  const { colors, spacing } = getTheme();
  // Records only failures reported from outside the mutation; the mutation's own errors are read
  // from transmission.isError.
  const [status, setStatus] = useState<'initial' | 'failure'>('initial');
  const { refetch: refetchHealthIds } = useContectedHealthIDs().healthIdData;
  // Runs whenever the screen gains focus. useCallback keeps the function the same between renders;
  // otherwise the effect would run again after each render while the screen is focused. The void
  // matters too, because a returned value would be taken for a cleanup function.
  useFocusEffect(useCallback(() => void refetchHealthIds(), [refetchHealthIds]));
  useGesundheitsIdErrorListener(() => setStatus('failure'));

  // There is no onError, because a failed transmission gets a whole view further down. In this
  // component it is started by that view's retry button.
  const transmission = useMutation({
    mutationKey: ['export-epa-link'],
    mutationFn: epaExportApi,
    onSuccess: () => {
      // Needed after a retry: without it, a failure set by the listener would bring the failure
      // view back after the transmission has succeeded.
      setStatus('initial');
      toast.success({
        title: formatMessage({ id: 'profile.interoperabilityVazozExport.success.screen.title' }),
        message: formatMessage({ id: 'profile.interoperabilityVazozExport.success.screen.subtitle' }),
      });
    },
  });
  const download = useMutation({
    mutationKey: ['interoperabilityVazozExport'],
    mutationFn: handleInteroperabilityFHIRImport,
    // The result is returned, so the mutation waits for it. The download button stays busy until
    // the export has ended, and an error in it reaches onError like a failed request.
    onSuccess: ({ data }) => exportXMLData(data),
    onError: () => {
      toast.error({ title: formatMessage({ id: '_common.error' }), message: formatMessage({ id: '_common.errorTryAgain' }) });
    },
  });

  // The first data belongs to the mutation, the second is the body of the response. It is
  // undefined until a transmission has succeeded.
  const sentReport = transmission.data?.data;
  useEffect(() => {
    if (sentReport) {
      // The header belongs to the navigator, so the button is set as an option from an effect and
      // not rendered by this component. While there is no report, the effect leaves the header as
      // it is.
      navigation.setOptions({
        headerRight: () => (
          <Button
            testID="export-xml"
            accessibilityLabel={formatMessage({ id: '_common.share' })}
            style={styles.share}
            onPress={() => void exportXMLData(sentReport)}
          >
            <Icon name="share" size={25} color={getTheme().colors.primary} />
          </Button>
        ),
      });
    }
  }, [navigation, sentReport, formatMessage]);

  const page = [styles.page, { padding: spacing.sm, backgroundColor: colors.white }];
  // Must come before the check for failure: status can still be 'failure' during a retry, and the
  // old error would then cover the loading view.
  if (transmission.isPending) {
    return (
      <SafeAreaViewWithInsets edges={['bottom']} style={page}>
        <View style={styles.middle}>
          <Loading size={80} color={colors.primary} />
        </View>
        <TemplateButton
          testID="cancel-button"
          accessibilityLabel="Cancel"
          title={formatMessage({ id: 'onboarding.2FA.gesundheits-ID.loadingstate.greenbutton' })}
          onPress={() => setStatus('initial')}
        />
      </SafeAreaViewWithInsets>
    );
  }
  // If only the listener has reported a failure, transmission.error is null, so reasonOf gives
  // undefined and the general message appears. A rejected transmission shows the server's reason
  // when the response has one.
  if (transmission.isError || status === 'failure') {
    return (
      <SafeAreaViewWithInsets edges={['bottom']} style={page}>
        <ScrollView role="alert" contentContainerStyle={[styles.reason, { gap: spacing.sm }]}>
          <ErrorDrawing width={72} height={73} />
          <Text type="header3" accessibilityRole="header" style={styles.centred}>
            {formatMessage({ id: 'profile.interoperabilityVazozExport.failed.toastbar.title' })}
          </Text>
          <Text style={styles.centred}>
            {reasonOf(transmission.error) ?? formatMessage({ id: 'profile.interoperabilityVazozExport.failed.generic.epa.error.message' })}
          </Text>
        </ScrollView>
        <TemplateButton
          testID="retry-button"
          accessibilityLabel="Retry"
          title={formatMessage({ id: 'profile.interoperabilityVazozExport.failed.retrybutton' })}
          onPress={() => transmission.mutate()}
        />
        <TemplateTextButton
          testID="back-button"
          accessibilityLabel="back"
          title={formatMessage({ id: 'profile.interoperabilityVazozExport.failed.backbutton' })}
          onPress={() => navigation.pop()}
        />
      </SafeAreaViewWithInsets>
    );
  }
  // A failed download doesn't leave this view; it only shows a toast, and the user can press the
  // button again.
  return <PatientRecordIntro isDownloading={download.isPending} onDownload={() => download.mutate()} />;
}

/**
 * The reason style uses flexGrow and not flex, so a short message is centred in the scroll view
 * while a long one can grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  reason: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  share: { width: 46, height: 46, alignItems: 'center', justifyContent: 'center' },
});
