/*
 * Tells the user that there is no connection and offers a retry button. It holds no state and
 * makes no request: the parent decides when to render it in place of the content, and `retryLoad`
 * runs on each press of the button.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { NothingServed } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';
import { TemplateButton } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { testIds } from '../testIds';

/** Replaces content that could not be loaded, whatever the reason. */
export function ErrorMessage({ retryLoad }: { retryLoad: () => void }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View role="alert" style={styles.column}>
      <NothingServed />
      <Text type="header4" style={[styles.text, { color: colors.orangeRed }]}>
        {formatMessage({ id: 'recipe.common.noInternet', defaultMessage: 'No internet' })}
      </Text>
      <Text style={[styles.text, { color: colors.darkGrey }]}>
        {formatMessage({ id: 'recipe.common.noInternetInstruction', defaultMessage: 'Please check your connection and try again' })}
      </Text>
      <TemplateButton
        title={formatMessage({ id: '_common.retry', defaultMessage: 'Retry' })}
        testID={testIds.RecipeDetailsScreen.retryButton}
        onPress={retryLoad}
        style={styles.button}
      />
    </View>
  );
}

/**
 * `flexGrow` lets the column take the free height of its parent, so the message is centred
 * vertically only if the parent is taller than the message.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 8 },
  text: { textAlign: 'center' },
  button: { marginTop: 16 },
});
