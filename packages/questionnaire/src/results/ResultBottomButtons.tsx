/*
 * Lists the cards at the end of a result page, one for the PDF report and one for the chat.
 * Opening the report is left to the caller through `pdfReport`, whereas the way to the chat comes
 * from `useResultExits`. Both cards share one layout, and the bottom inset keeps the last one
 * clear of the system's edge.
 */
import { useFormatMessage } from '@kelvo/core/Language';
import { TouchableKelvo } from '@kelvo/core/UI/buttons';
import { Icon } from '@kelvo/core/UI/icons';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useResultExits } from './useResultExits';

interface BottomButtonProps {
  titleText: string;
  /**
   * Trimmed before it is drawn, so spaces or line breaks around the translated text don't add
   * empty lines to the card.
   */
  descriptionText: string;
  onPress: () => void;
  testID: string;
}

function BottomButton({ titleText, descriptionText, onPress, testID }: BottomButtonProps) {
  const { colors, fonts } = getTheme();
  return (
    <TouchableKelvo testID={testID} onPress={onPress} containerStyle={styles.card} contentStyle={styles.content}>
      <View style={styles.texts}>
        <Text style={{ fontFamily: fonts.medium, color: colors.primary }}>{titleText}</Text>
        <Text type="small">{descriptionText.trim()}</Text>
      </View>
      <Icon name="chevronRight" color={colors.primary} />
    </TouchableKelvo>
  );
}

export function ResultBottomButtons({ pdfReport, slug }: { pdfReport: () => void; slug: string }) {
  const formatMessage = useFormatMessage();
  const { toChat } = useResultExits();
  // The export card needs a slug, because the PDF page downloads by slug and requests nothing for
  // an empty one. The contact card is there in either case.
  return (
    <SafeAreaViewWithInsets edges={['bottom']} style={styles.list}>
      {slug !== '' && (
        <BottomButton
          testID="questionnaire-result-export"
          titleText={formatMessage({ id: 'articles.questionnaire.result.exportReport' })}
          descriptionText={formatMessage({ id: 'articles.questionnaire.result.exportReportDescription' })}
          onPress={pdfReport}
        />
      )}
      <BottomButton
        testID="questionnaire-result-contact"
        titleText={formatMessage({ id: 'articles.questionnaire.result.contactConsultant' })}
        descriptionText={formatMessage({ id: 'articles.questionnaire.result.contactConsultantExplanation' })}
        onPress={toChat}
      />
    </SafeAreaViewWithInsets>
  );
}

/**
 * `texts` takes the width that the chevron leaves, so a long description wraps instead of pushing
 * it out. The card has a `minHeight` and no fixed height, so it grows with its text.
 */
const styles = StyleSheet.create({
  list: { gap: 12, paddingVertical: 24 },
  card: { minHeight: 126, borderRadius: 12, backgroundColor: '#f3f6f7' },
  content: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
});
