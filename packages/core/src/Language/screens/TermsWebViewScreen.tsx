/*
 * Shows the terms of use from the website in a frame, below a header with a back button. Title and
 * language come from the formatter in React's context, so the screen has to be rendered inside
 * `LanguageProvider`.
 */
import { termsAndConditionsURL } from '@kelvo/app-config/constants';
import { WebFrame } from '@kelvo/platform/webPage';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../useFormatMessage';
import { NavigationHeader } from '../../UI/layouts';

/** The terms of use as our website has them today. */
export function TermsWebViewScreen() {
  // The address names a language only for German; otherwise `termsAndConditionsURL` gets
  // `undefined`.
  const { formatMessage, locale } = useIntl();
  const navigation = useNavigation();
  const title = formatMessage({ id: 'profile.more.termsOfUse', defaultMessage: 'Terms of use' });
  return (
    <View style={styles.page}>
      <NavigationHeader
        title={title}
        numberOfLines={1}
        leftButton={{
          isBackButton: true,
          onLeftButtonPress: () => navigation.goBack(),
          leftButtonContainerStyle: styles.back,
        }}
      />
      <WebFrame title={title} address={termsAndConditionsURL(locale === 'de' ? locale : undefined, true)} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, back: { width: 50 } });
