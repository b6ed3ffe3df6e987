import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type Doctor } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';

/** The doctor that the user has selected. */
export function DoctorCard({ doctor: { name, address }, onEdit }: { doctor: Doctor; onEdit?: () => void }) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View testID="docCheck_selectedDoctor" style={[styles.card, { borderColor: colors.sea }]}>
      <View style={styles.head}>
        <Icon name="correct" color={colors.sea} />
        <Text style={[styles.title, { color: colors.sea, fontFamily: fonts.semibold }]}>
          {formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.doctorselected' })}
        </Text>
        {onEdit && (
          <Button onPress={onEdit} accessibilityLabel={formatMessage({ id: '_common.edit' })} testID="docCheck_edit" style={styles.edit}>
            <Icon name="edit" size={20} color={colors.darkGrey} />
          </Button>
        )}
      </View>
      <Text style={{ color: colors.black, fontFamily: fonts.semibold }}>{name}</Text>
      <Text style={{ color: colors.black }}>{address.street}</Text>
      <Text style={{ color: colors.black }}>{`${address.postal_code} ${address.city}`}</Text>
      <Text type="small" style={[styles.thanks, { color: colors.darkGrey }]}>
        {formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.thankyou' })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 8, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  title: { flex: 1 },
  edit: { width: 44, height: 44, marginRight: -10 },
  thanks: { marginTop: 12 },
});
