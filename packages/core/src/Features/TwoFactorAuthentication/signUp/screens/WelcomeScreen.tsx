/*
 * Shows the logo drawing with the two ways into the app: registering and logging in. Both handlers
 * come from useWelcomeNavigation, which also clears leftovers of an interrupted attempt before it
 * opens a screen. The drawing is positioned absolutely and hidden from screen readers, and the
 * buttons sit at the bottom.
 */
import { Config } from '@kelvo/app-config';
import { getTheme } from '@kelvo/theme';
import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { WelcomeLogo } from '../../../../Images';
import { useFormatMessage } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { MainLayout } from '../../../../UI/layouts';
import { useWelcomeNavigation } from '../../stepNavigation';
import { testIds } from '../../testIds';

/** The first screen for a user without a session. */
export function WelcomeScreen() {
  const formatMessage = useFormatMessage();
  const { width, height } = useWindowDimensions();
  // A window of 390 x 844 gives 844 < 468, which is false, so the drawing fills its box and may
  // overflow. Turned to 844 x 390, it gives 390 < 1012.8, and the drawing is scaled to fit
  // entirely.
  const isLow = height < 1.2 * width; // in landscape, where the buttons would otherwise cover the app's name
  const { spacing } = getTheme();
  const { onLogin, onSignup } = useWelcomeNavigation();
  // The button container stretches over the space above its buttons and is rendered after the
  // debug shortcut. With "box-none" it takes no touches itself, so the shortcut in the corner
  // stays pressable.
  return (
    <MainLayout isSafeArea showBackBtn={false}>
      <View aria-hidden style={styles.drawing}>
        <WelcomeLogo
          width={width}
          height={height / 1.4}
          preserveAspectRatio={isLow ? 'xMidYMin meet' : 'xMidYMin slice'}
          style={styles.uncut}
        />
      </View>
      {Config.appEnv !== 'production' && <DebugShortcut />}
      <View pointerEvents="box-none" style={[styles.buttons, { padding: spacing.sm, gap: spacing.xs }]}>
        <TemplateButton
          title={formatMessage({ id: 'onboarding.2FA.welcomescreen.greenbutton' })}
          testID={testIds.WelcomeScreen.registerButton}
          onPress={onSignup}
        />
        <TemplateTextButton
          title={formatMessage({ id: 'onboarding.2FA.welcomescreen.whitebutton' })}
          testID={testIds.WelcomeScreen.loginButton}
          onPress={() => void onLogin()}
        />
      </View>
    </MainLayout>
  );
}

/**
 * Pushes the debug options directly on the navigator, outside the step hooks, and is rendered in
 * every environment except production.
 */
function DebugShortcut() {
  const navigation = useNavigation();
  return (
    <View style={styles.corner}>
      <TemplateTextButton
        title="Options"
        underline={false}
        onPress={() => {
          navigation.dispatch(StackActions.push(ScreenNames.DebugOptions));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  drawing: { position: 'absolute', top: 0, left: 0, right: 0 },
  uncut: { overflow: 'visible' }, // on short phones, the drawing continues behind the buttons
  corner: { position: 'absolute', top: 0, right: 16 },
  buttons: { flex: 1, justifyContent: 'flex-end' },
});
