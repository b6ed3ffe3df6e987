/*
 * Downloads the PDF report for the slug in the route and shows it, with buttons for sharing in the
 * header and for zooming on the page. `useReport` owns the file: it gives out the path once the
 * download has arrived, and takes it back and deletes the file on closing. The path switches on
 * the viewer and the share button, and the viewer's ready event then replaces the loading sign
 * with the zoom button. Download and viewer errors end in the same alert.
 */
import { getAuthHeader } from '@kelvo/core/Account';
import { downloadPrivate, exportPDF, getAccessToken } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Button } from '@kelvo/core/UI/buttons';
import { Icon } from '@kelvo/core/UI/icons';
import { files } from '@kelvo/platform/files';
import { openLink } from '@kelvo/platform/links';
import { PdfView } from '@kelvo/platform/pdf';
import { shareFile } from '@kelvo/platform/share';
import { getTheme } from '@kelvo/theme';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { alertFailure } from './alertFailure';
import { Loading } from '@kelvo/core/UI/loading';

/** Downloads the report each time the page is opened, and deletes it from the device when the page is closed. */
function useReport(slug: string | undefined, onFailure: () => void): string | undefined {
  // Undefined until the download has arrived, and again after the cleanup below.
  const [path, setPath] = useState<string>();
  const credentials = useSelector(getAuthHeader);
  // As an effect event it reads the latest credentials without being a dependency, so a change of
  // credentials doesn't start a second download.
  const download = useEffectEvent(() => {
    // The stored credentials are passed on only while there is no access token. Otherwise
    // `headers` is undefined.
    const headers = credentials && !getAccessToken() ? { Authorization: credentials } : undefined;
    return downloadPrivate(exportPDF(slug ?? ''), headers);
  });
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    // Without a slug nothing is requested, and the share button stays disabled because there is no
    // path.
    if (!slug) {
      return undefined;
    }
    let isClosed = false;
    // The async wrapper turns an exception thrown before the promise exists into a rejection, so
    // that it reaches `fail` as well.
    const coming = (async () => download())();
    coming.then(
      (arrived) => !isClosed && setPath(arrived),
      () => !isClosed && fail(),
    );
    // Runs on closing and also when the slug changes. The flag comes first, so that a late result
    // neither sets a path nor shows an alert.
    return () => {
      isClosed = true;
      setPath(undefined);
      // Chained to the download, so that a file that arrives after closing is deleted too. If the
      // download failed there is nothing to delete, and that rejection ends here.
      coming.then(files.unlink).catch(() => undefined);
    };
  }, [slug]);
  return path;
}

/** Shows the PDF report for the doctor. */
export function QuestionnairePdfReport() {
  const { slug } = (useRoute().params ?? {}) as { slug?: string };
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { colors } = getTheme();
  const [isReady, setReady] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [isEnlarged, setEnlarged] = useState(false);
  // Setting the flag also removes the loading sign, which would otherwise keep turning after the
  // alert.
  const showFailure = () => {
    setFailed(true);
    alertFailure(formatMessage);
  };
  const path = useReport(slug, showFailure);
  const title = formatMessage({ id: 'ibd.questionnaire.results.header' });

  // The header belongs to the navigator, so its options are set again whenever `path` changes.
  // Otherwise `share` would keep the undefined path of the first render.
  useLayoutEffect(() => {
    const share = () => {
      if (path) {
        shareFile({ path, mimeType: 'application/pdf', name: `${title}.pdf` }).catch(() => {
          alertFailure(formatMessage);
        });
      }
    };
    navigation.setOptions({
      title,
      headerRight: () => (
        <Button
          testID="export-xml"
          accessibilityLabel={formatMessage({ id: '_common.share' })}
          disabled={!path}
          onPress={share}
          style={styles.share}
        >
          <Icon name="share" size={25} color={colors.primary} />
        </Button>
      ),
    });
  }, [navigation, path, title, formatMessage, colors]);

  return (
    <View style={styles.screen}>
      {path && (
        <PdfView
          path={path}
          label={title}
          zoom={isEnlarged ? 2 : 1}
          onReady={() => {
            setReady(true);
          }}
          onLink={(url) => void openLink(url)}
          onError={showFailure}
        />
      )}
      {slug && !isReady && !hasFailed && <Loading size="large" color={colors.primary} style={styles.waiting} />}
      {isReady && (
        <Button
          testID="questionnaire-report-zoom"
          accessibilityLabel={formatMessage({ id: 'imageCropPicker.zoom' })}
          aria-pressed={isEnlarged}
          onPress={() => {
            setEnlarged(!isEnlarged);
          }}
          style={[styles.zoom, { backgroundColor: colors.primaryDark }]}
        >
          <Icon name={isEnlarged ? 'zoomOut' : 'zoomIn'} color={colors.white} />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  waiting: StyleSheet.absoluteFill,
  share: { width: 46, height: 46 },
  zoom: { position: 'absolute', right: 16, bottom: 24, width: 48, height: 48, borderRadius: 24 },
});
