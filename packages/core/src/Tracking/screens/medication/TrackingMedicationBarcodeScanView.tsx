import { CameraView, type CodeKind } from '@kelvo/platform/camera';
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TextInputScreen } from '../../../UI/forms';
import { FullScreen } from '../../../UI/modals';
import { BarcodeScanHeader } from './BarcodeScanHeader';
import { ScanNotice } from './ScanNotice';
import { useCameraAccess } from './useCameraAccess';
import { useScannedMedication } from './useScannedMedication';

const codeKinds: readonly CodeKind[] = ['code-93', 'code-128', 'code-39', 'ean-13'];

/** Why the user is asked for the medication's name. */
const questions = {
  missing_medication: {
    title: 'addtracking.medications.barcodeScanner.missing_medication.title',
    message: 'addtracking.medications.barcodeScanner.missing_medication.message',
  },
  no_connection: {
    title: 'addtracking.medications.barcodeScanner.no_connection.title',
    message: 'addtracking.medications.barcodeScanner.no_connection.message',
  },
} as const;

interface TrackingMedicationBarcodeScanViewProps {
  /** False while the page slides away: from then on, no medication is added. */
  isOpen: boolean;
  dismiss: () => void;
}

export function TrackingMedicationBarcodeScanView({ isOpen, dismiss }: TrackingMedicationBarcodeScanViewProps) {
  const formatMessage = useFormatMessage();
  const { access, askAgain, cameraFailed } = useCameraAccess();
  const { isLookingUp, question, onCodes, giveName, declineName } = useScannedMedication(isOpen, dismiss);
  const field = useRef<TextInput>(null);
  const notices = {
    checking: <ScanNotice name="loading" onCancel={dismiss} />,
    // No button: a web page can't open the browser's settings.
    denied: <ScanNotice name="denied" onCancel={dismiss} />,
    undecided: <ScanNotice name="request" onPress={askAgain} onCancel={dismiss} />,
    missing: <ScanNotice name="unavailable" onCancel={dismiss} />,
  };
  return (
    <View style={styles.page}>
      <BarcodeScanHeader onBackPress={dismiss} />
      {access === 'ready' ? (
        <View style={styles.picture}>
          <CameraView
            codes={codeKinds}
            active={isOpen && !question.isOpen}
            onCodes={(codes) => void onCodes(codes)}
            onError={cameraFailed}
          />
          <View style={[styles.aim, isLookingUp && { borderColor: getTheme().colors.primary, borderWidth: 6 }]} />
        </View>
      ) : (
        notices[access]
      )}
      <FullScreen
        isVisible={question.isOpen}
        dismiss={declineName}
        label={formatMessage({ id: 'addtracking.medications.barcodeScanner.title' })}
        reachesTop
        field={field}
      >
        <TextInputScreen
          ref={field}
          title={formatMessage({ id: questions[question.reason].title })}
          subtitle={formatMessage({ id: questions[question.reason].message })}
          validate={(name) => name.trim() !== ''}
          proceed={(name) => {
            giveName(name.trim());
          }}
          cancel={declineName}
        />
      </FullScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { flex: 1, justifyContent: 'center' },
  aim: {
    position: 'absolute',
    alignSelf: 'center',
    width: '80%',
    height: 160,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: 'rgba(255, 255, 255, 0.7)',
    pointerEvents: 'none',
  },
});
