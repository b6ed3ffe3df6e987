import { insurerHelpURL } from '@kelvo/app-config/constants';
import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useDispatch } from 'react-redux';

import { showLeftHealthAppSnack } from '../../Dashboard';
import { useSvgId } from '../../Images/drawing';
import { PolicyTypeWithoutStrings, useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { TemplateTextButton } from '../../UI/buttons';
import { Header, InfoBlock } from '../../UI/forms';
import { SafeAreaViewWithInsets } from '../../UI/layouts';

const FADE_HEIGHT = 90;

interface Props {
  isDownloading: boolean;
  onDownload: () => void;
}

/** Explains what the report for the patient record contains and what it requires. */
export function PatientRecordIntro({ isDownloading, onDownload }: Props) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { colors, spacing } = getTheme();
  const download = formatMessage({ id: 'profile.interoperabilityVazozExport.intro.downloadbutton' });
  return (
    <SafeAreaViewWithInsets edges={['bottom']} style={[styles.page, { backgroundColor: colors.white }]}>
      <View style={styles.page}>
        <ScrollView
          testID="patient_record_intro"
          contentContainerStyle={{ padding: spacing.sm, gap: spacing.sm, paddingBottom: FADE_HEIGHT }}
        >
          <Header
            step={formatMessage({ id: 'profile.interoperabilityVazozExport.intro.header' })}
            title={formatMessage({ id: 'profile.interoperabilityVazozExport.intro.title' })}
          />
          <InfoBlock
            title={formatMessage({ id: 'profile.interoperabilityVazozExport.intro.infotext' })}
            linkEvents={[() => navigation.navigate(ScreenNames.Privacy, { policyType: PolicyTypeWithoutStrings.PRIVACY })]}
          />
          <TemplateTextButton
            underline={false}
            alignItems="flex-end"
            testID="Gesundheits-ID-Info.moreInfoButton"
            accessibilityLabel="Gesundheits-ID-Info.moreInfoButton"
            title={formatMessage({ id: '_common.moreInfo' })}
            onPress={() => dispatch(showLeftHealthAppSnack(insurerHelpURL('epa', getCurrentAppLocale())))}
          />
        </ScrollView>
        <Fade color={colors.white} />
      </View>
      <TemplateTextButton
        testID="interoperabilityVazozExport.secondarycta"
        accessibilityLabel={download}
        title={download}
        isLoading={isDownloading}
        disabled={isDownloading}
        onPress={onDownload}
        style={{ marginBottom: spacing.sm }}
      />
    </SafeAreaViewWithInsets>
  );
}

/** Shows that the text goes on below. */
function Fade({ color }: { color: string }) {
  const id = useSvgId();
  return (
    <Svg aria-hidden width="100%" height={FADE_HEIGHT} style={styles.fade}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0} />
          <Stop offset="1" stopColor={color} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fade: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
});
