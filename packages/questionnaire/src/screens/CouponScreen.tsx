import { CouponSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { accessibilityLabels, testConstants } from '@kelvo/core/UI/testIds';
import { Text } from '@kelvo/core/UI/text';
import { ColorText } from '@kelvo/core/UI/markup';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

/** Thanks study participants for their answers. No questionnaire leads here at present. */
export function CouponScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { colors, fonts, typography } = getTheme();
  const headline = { ...typography.header3, fontFamily: fonts.medium, lineHeight: 30 };
  return (
    <ScrollView style={{ backgroundColor: colors.white }} contentContainerStyle={styles.page}>
      <CouponSvg width="100%" height={220} />
      <View role="heading" aria-level={1}>
        <ColorText regularTextStyle={{ ...headline, color: colors.dusk }} coloredTextStyle={headline}>
          {formatMessage({ id: 'coupon.title' })}
        </ColorText>
      </View>
      <Text>{formatMessage({ id: 'coupon.text' })}</Text>
      <TemplateButton
        title={formatMessage({ id: '_common.gotIt' }).toUpperCase()}
        testID={testConstants.clinicalTrial.clinicalTrialOnboardingCouponButtonID}
        accessibilityLabel={accessibilityLabels.clinicalTrial.clinicalTrialOnboardingCouponButtonID}
        onPress={() => navigation.goBack()}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 24, gap: 16 } });
