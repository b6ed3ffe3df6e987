import { CameraView, type CodeKind } from '@kelvo/platform/camera';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { TextInputScreen } from '../../../Profile';
import { Layer } from '../../../UI';
import { BarcodeScanHeader } from './BarcodeScanHeader';
import { ScanNotice } from './ScanNotice';
import { useCameraAccess } from './useCameraAccess';
import { useScannedMedication } from './useScannedMedication';

const codeKinds: readonly CodeKind[] = ['code-93', 'code-128', 'code-39', 'ean-13'];

interface TrackingMedicationBarcodeScanViewProps {
  /** False while the page slides away: nothing is added any more. */
  isOpen: boolean;
  dismiss: () => void;
}

export function TrackingMedicationBarcodeScanView({ isOpen, dismiss }: TrackingMedicationBarcodeScanViewProps) {
  const formatMessage = useFormatMessage();
  const { access, askAgain, cameraFailed } = useCameraAccess();
  const { question, onCodes, giveName, declineName } = useScannedMedication(isOpen, dismiss);
  const text = (name: string) => formatMessage({ id: `addtracking.medications.barcodeScanner.${name}` });
  const notices = {
    checking: <ScanNotice name="loading" onCancel={dismiss} />,
    // No browser opens its settings for a page, so there is nothing to press.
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
          <View style={styles.aim} />
        </View>
      ) : (
        notices[access]
      )}
      <Layer isVisible={question.isOpen} animationType="slide" onBack={declineName} label={text('title')}>
        <TextInputScreen
          title={text(`${question.reason}.title`)}
          subtitle={text(`${question.reason}.message`)}
          validate={(name) => name.trim() !== ''}
          proceed={(name) => {
            giveName(name.trim());
          }}
          cancel={declineName}
        />
      </Layer>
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
