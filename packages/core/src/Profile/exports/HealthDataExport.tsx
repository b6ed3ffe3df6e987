/*
 * Draws the page on which users request, download or discard an archive of their health data. All
 * progress comes from useHealthDataExport: its state selects the text, the picture and the bottom
 * buttons, and its dialog value selects which of the three modals is open. The handlers go
 * straight from the buttons back to that hook, so the page keeps no state of its own and needs no
 * order of calls. Test ids and accessibility labels are looked up together by a shared control
 * name.
 */
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { DownloadDrawing } from '../../Images/Profile';
import { useFormatMessage } from '../../Language';
import { TemplateButton, TemplateTextButton } from '../../UI/buttons';
import { SafeAreaViewWithInsets, useBackKey } from '../../UI/layouts';
import { ColorText } from '../../UI/markup';
import { InformationModal } from '../../UI/modals';
import { accessibilityLabels, testConstants } from '../../UI/testIds';
import { Text } from '../../UI/text';
import { DataExportState, useHealthDataExport } from './useHealthDataExport';
import { Loading } from '../../UI/loading';

/**
 * Taken apart once so that the states can serve as plain names in the switch and as keys of the
 * table below.
 */
const { INITIAL, LOADING, DOWNLOAD, EXPIRED, ERROR } = DataExportState;

/**
 * ERROR has no entry, because the page shows no text of its own in that state. Code that reads
 * this table must rule out ERROR first, as the rendering below does.
 */
const texts = {
  [INITIAL]: { title: 'profile.dataexport.info.title', text: 'profile.dataexport.info.text' },
  [LOADING]: { title: 'profile.dataexport.loading.title', text: 'profile.dataexport.loading.text' },
  [DOWNLOAD]: { title: 'profile.dataexport.download.title', text: 'profile.dataexport.download.text' },
  [EXPIRED]: { title: 'profile.dataexport.expired.title', text: 'profile.dataexport.expired.text' },
} as const;

/**
 * Both tables are read with the same key, so a control needs an entry in each. The result is
 * spread into a button's props or into a modal's button description.
 */
const idsOf = (control: keyof typeof testConstants.healthDataExport) => ({
  testID: testConstants.healthDataExport[control],
  accessibilityLabel: accessibilityLabels.healthDataExport[control],
});

export function HealthDataExport() {
  const formatMessage = useFormatMessage();
  const { width, height } = useWindowDimensions();
  const { colors, spacing } = getTheme();
  // The remaining fields stay together in dataExport, which holds the handlers, the open dialog
  // and the sharing flag.
  const { state, askToAbort, ...dataExport } = useHealthDataExport();
  // Also true after the download has expired, when only a new request or discarding is on offer.
  // It controls the drawing and the handling of the back key.
  const hasArchive = state === DOWNLOAD || state === EXPIRED;
  // The back key asks before anything is given up. By React Native's convention, returning true
  // marks the press as handled, so the page isn't left before the user has answered.
  useBackKey(() => {
    askToAbort();
    return true;
  }, hasArchive);

  // Chooses the buttons at the bottom from the state alone. They sit outside the scroll view, so
  // they stay visible when the text is long.
  const renderBottomButtons = () => {
    switch (state) {
      case INITIAL:
        return (
          <TemplateButton
            {...idsOf('startExportButton')}
            title={formatMessage({ id: 'profile.dataexport.info.buttonexport' })}
            onPress={dataExport.onPressSubmit}
          />
        );
      case LOADING:
        // Cancelling a running export goes through a question first; cancelExport is then called
        // from the button in that dialog.
        return (
          <TemplateTextButton
            {...idsOf('cancelExportButton')}
            title={formatMessage({ id: 'profile.dataexport.loading.cancel' })}
            onPress={askToAbort}
          />
        );
      case ERROR:
        // The only way on from an error is the button in the error dialog, which calls
        // acknowledgeError.
        return null;
      // Covers DOWNLOAD and EXPIRED, which share the discard button and differ in the main one. A
      // state added later would land here and get the button for a new request, so give it a case
      // of its own. Discarding calls cancelExport directly, without the question asked while
      // loading.
      default:
        return (
          <>
            {state === DOWNLOAD ? (
              <TemplateButton
                {...idsOf('downloadButton')}
                title={formatMessage({ id: 'profile.dataexport.download.downloadbutton' })}
                loading={dataExport.isSharing}
                onPress={() => void dataExport.downloadFile()}
              />
            ) : (
              <TemplateButton
                {...idsOf('requestNewButton')}
                title={formatMessage({ id: 'profile.dataexport.expired.requestnewbutton' })}
                onPress={dataExport.requestNewDownload}
              />
            )}
            <TemplateTextButton
              {...idsOf('discardButton')}
              underline={false}
              title={formatMessage({ id: 'profile.dataexport.download.discardbutton' })}
              onPress={dataExport.cancelExport}
            />
          </>
        );
    }
  };

  // The drawing takes the full width, and its height is the smaller of half the width and a fifth
  // of the window's height: a window of 400 by 800 gives min(200, 160), so 160. The text block is
  // a polite live region, so a screen reader announces a change of state without interrupting. The
  // modals stay mounted and compare one shared dialog value, so at most one of them can be open.
  return (
    <SafeAreaViewWithInsets edges={['bottom']} style={[styles.page, { backgroundColor: colors.white }]}>
      <ScrollView testID="health_data_export" contentContainerStyle={{ paddingBottom: spacing.md }}>
        {hasArchive && <DownloadDrawing width={width} height={Math.min(width / 2, height / 5)} />}
        {state !== ERROR && (
          <View aria-live="polite" style={{ padding: spacing.sm, gap: spacing.sm }}>
            <Text type="header3" accessibilityRole="header">
              {formatMessage({ id: texts[state].title })}
            </Text>
            <ColorText regularTextStyle={{ ...styles.text, color: colors.dusk2 }}>{formatMessage({ id: texts[state].text })}</ColorText>
            {state === DOWNLOAD && (
              <Text style={[styles.hint, { color: colors.grey }]}>{formatMessage({ id: 'profile.dataexport.download.timeouthint' })}</Text>
            )}
          </View>
        )}
        {state === LOADING && <Loading size={72} color={colors.primary} style={{ marginTop: spacing.md }} />}
      </ScrollView>
      <View style={{ padding: spacing.sm }}>{renderBottomButtons()}</View>

      <InformationModal
        destructive
        isOpen={dataExport.dialog === 'error'}
        title={formatMessage({ id: 'profile.dataexport.error.title' })}
        body={formatMessage({ id: 'profile.dataexport.error.text' })}
        buttons={[
          { ...idsOf('modalErrorOkButton'), text: formatMessage({ id: '_common.understood' }), onPress: dataExport.acknowledgeError },
        ]}
      />
      <InformationModal
        destructive
        isOpen={dataExport.dialog === 'abort'}
        title={formatMessage({ id: 'profile.dataexport.modal.title' })}
        body={formatMessage({ id: 'profile.dataexport.modal.text' })}
        buttons={[
          {
            ...idsOf('modalCancelButton'),
            text: formatMessage({ id: 'profile.dataexport.modal.cancelbutton' }),
            onPress: dataExport.cancelExport,
          },
          {
            ...idsOf('modalReturnButton'),
            text: formatMessage({ id: 'profile.dataexport.modal.returnbutton' }),
            style: 'outlined',
            onPress: dataExport.closeDialog,
          },
        ]}
      />
      <InformationModal
        isOpen={dataExport.dialog === 'expiry'}
        title={formatMessage({ id: 'profile.dataexport.timeout.title' })}
        body={formatMessage({ id: 'profile.dataexport.timeout.text' })}
        buttons={[
          {
            ...idsOf('modalTimeoutOkButton'),
            text: formatMessage({ id: 'profile.dataexport.timeout.okbutton' }),
            onPress: dataExport.closeDialog,
          },
        ]}
      />
    </SafeAreaViewWithInsets>
  );
}

/**
 * Holds only fixed values. Colours and spacing come from the theme and are merged in during
 * rendering.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { fontSize: 16, lineHeight: 24 },
  hint: { fontStyle: 'italic' },
});
