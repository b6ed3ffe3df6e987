import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Logo } from '../../SecureStart';
import { Button, TemplateButton, TemplateTextButton } from '../../UI/buttons';
import { TextInput, useUnsavedText } from '../../UI/forms';
import { BackButton } from '../../UI/headers';
import { SafeAreaViewWithInsets, useKeyboardHeight } from '../../UI/layouts';
import { Text } from '../../UI/text';

/** Asks the user what they didn't like. `onSubmit`, a route parameter, must process the answer and close the screen. */
export function ArticleFeedback() {
  const { params } = useRoute<RouteProp<Record<string, { articleId?: number; onSubmit?: (feedback: string) => void } | undefined>>>();
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  const keyboardHeight = useKeyboardHeight();
  const [text, setText] = useState('');
  useUnsavedText(`articleFeedback ${params?.articleId}`, text, setText);
  const submit = () => params?.onSubmit?.(text);
  const title = formatMessage({ id: 'articles.rating.leaveFeedback', defaultMessage: 'Leave your feedback' });
  return (
    <SafeAreaViewWithInsets style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <View style={styles.top}>
        <Button
          testID="articleFeedbackBackButton"
          accessibilityLabel={formatMessage({ id: '_common.goBack' })}
          onPress={() => {
            navigation.goBack();
          }}
        >
          <BackButton />
        </Button>
        <TemplateTextButton
          title={formatMessage({ id: '_common.submit', defaultMessage: 'Submit' })}
          testID="articleFeedbackSubmitButton"
          onPress={submit}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.body, { paddingBottom: keyboardHeight + 24 }]}>
        <Logo width={68} height={68} />
        <Text type="header3" role="heading" aria-level={1}>
          {title}
        </Text>
        <Text>{formatMessage({ id: 'articles.rating.howToImproveKelvo', defaultMessage: 'Let us know how we can improve Kelvo' })}</Text>
        <TextInput
          multiline
          maxLength={5000} // the server cuts off the rest
          testID="articleFeedbackInput"
          accessibilityLabel={title}
          placeholder={formatMessage({ id: 'articles.rating.tellUsWhatYouThink', defaultMessage: 'Tell us what you think...' })}
          value={text}
          onChangeText={setText}
          style={styles.field}
        />
        <TemplateButton
          title={formatMessage({ id: 'articles.rating.sendFeedback', defaultMessage: 'send feedback' })}
          testID="articleFeedbackSendButton"
          onPress={submit}
        />
      </ScrollView>
    </SafeAreaViewWithInsets>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingRight: 16 },
  body: { paddingHorizontal: 24, gap: 8 },
  field: { height: 190, marginTop: 16, textAlignVertical: 'top' },
});
