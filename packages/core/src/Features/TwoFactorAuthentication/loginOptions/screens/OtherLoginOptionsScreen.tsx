import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { LoginOptionRow } from '../components/LoginOptionRow';
import { useBiometricOption } from '../hooks/useBiometricOption';
import { useHealthIDOptions } from '../hooks/useHealthIDOptions';
import { useOtherLoginOptions } from '../hooks/useOtherLoginOptions';
import { Loading } from '../../../../UI/loading';

/** Manages the sign-in methods besides the password: biometrics on this device, and the health ID. */
export function OtherLoginOptionsScreen() {
  const formatMessage = useFormatMessage();
  const { colors, spacing } = getTheme();
  const available = useOtherLoginOptions();
  const biometric = useBiometricOption();
  const healthIDs = useHealthIDOptions();
  const options = [
    ...(available.biometricLoginAvailable ? [biometric] : []),
    ...(available.gesundheitsIDLoginAvailable ? healthIDs.options : []),
  ];
  return (
    <MainLayout>
      <KeyboardLayout>
        <Header
          subtitle={formatMessage({ id: 'profile.manageotherloginmethods' })}
          title={formatMessage({ id: 'profile.manageotherloginmethods.title' })}
          style={{ marginBottom: spacing.md }}
        />
        <InfoBlock title={formatMessage({ id: 'profile.manageotherloginmethods.info' })} style={{ marginBottom: spacing.sm }} />
        {options.length === 0 && (available.isLoading || healthIDs.isLoading) && <Loading color={colors.primary} />}
        {options.map((option, index) => (
          <View key={option.id} style={index > 0 && [styles.line, { borderColor: colors.lightGrey }]}>
            <LoginOptionRow {...option} />
          </View>
        ))}
      </KeyboardLayout>
    </MainLayout>
  );
}

const styles = StyleSheet.create({ line: { borderTopWidth: 1 } });
