/*
 * Shows two consents and a button that starts the deletion of the account. The switch has no state
 * of its own: it is derived from the user's metadata, and a change goes to the server first and
 * comes back through that metadata. Only the visibility of the deletion dialog is local state.
 */
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../Account';
import { useMetadata } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Switch } from '../../UI/controls';
import { PrimaryStatusBar } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { DeleteAccountDialog } from '../components/DeleteAccountDialog';

/**
 * The size and the colour exclude each other: a large title keeps the default text colour, a
 * normal one takes the primary colour.
 */
function Paragraph({ title, text, isLarge = false }: { title: string; text: string; isLarge?: boolean }) {
  const { colors, fonts } = getTheme();
  return (
    <View style={styles.paragraph}>
      <Text style={[{ fontFamily: fonts.medium }, isLarge ? styles.large : { color: colors.primary }]}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const Section = ({ children }: { children: ReactNode }) => (
  <View style={[styles.section, { borderColor: getTheme().colors.lightGrey }]}>{children}</View>
);

/** The user's consents, by the clauses of the privacy policy. Only the voluntary one has a switch: the other is required for an account. */
export function PrivacySettingScreen() {
  const formatMessage = useFormatMessage();
  // The stored flag is the opposite of what the switch shows. Without user data it counts as
  // false, so the switch is on.
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack) ?? false;
  const { updatePolices } = useMetadata();
  const [isDialogOpen, setDialogOpen] = useState(false);
  // Called by both the switch and the text beside it. It ignores the value that the switch passes
  // and negates the flag of the current render: with doNotTrack false it sends true, and the
  // switch goes off once the metadata holds true.
  const toggleDoNotTrack = () => {
    // The switch shows the server's value, so after a failure it keeps its position.
    void updatePolices({ doNotTrack: !doNotTrack, acceptedTrackingTimestamp: now().toISOString() }).catch(() => undefined);
  };
  // Used twice, as the visible title and as the switch's accessibility label, so that both read
  // the same.
  const usageData = formatMessage({ id: 'profile.privacy.title10.2' });
  return (
    <ScrollView testID="privacy_settings_screen" style={{ backgroundColor: getTheme().colors.white }} contentContainerStyle={styles.page}>
      <PrimaryStatusBar />
      <Text type="header4" accessibilityRole="header">
        {formatMessage({ id: 'profile.privacy.title' })}
      </Text>
      <Text style={styles.text}>{formatMessage({ id: 'profile.privacy.subtitle' })}</Text>
      <Section>
        <Paragraph title={formatMessage({ id: 'profile.privacy.title10.1' })} text={formatMessage({ id: 'profile.privacy.text10.1' })} />
      </Section>
      <Section>
        {/* Only enlarges the touch area of the switch, which is the control for keyboards and screen readers. */}
        <Pressable tabIndex={-1} onPress={toggleDoNotTrack} style={styles.wide}>
          <Paragraph title={usageData} text={formatMessage({ id: 'profile.privacy.text10.2' })} />
        </Pressable>
        <Switch testID="privacy_usage_data" accessibilityLabel={usageData} value={!doNotTrack} onValueChange={toggleDoNotTrack} />
      </Section>
      <Button testID="privacy_revocation" onPress={() => setDialogOpen(true)} style={styles.revocation}>
        <Paragraph
          isLarge
          title={formatMessage({ id: 'profile.more.privacy.deactivateAccountTitle' })}
          text={formatMessage({ id: 'profile.more.privacy.deactivateAccountDescription' })}
        />
      </Button>
      <DeleteAccountDialog isVisible={isDialogOpen} onDismiss={() => setDialogOpen(false)} />
    </ScrollView>
  );
}

/**
 * The touch area "wide" is a row itself, so that the paragraph's flex of 1 stretches it over the
 * width and leaves its height to the text.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16, borderBottomWidth: 1 },
  paragraph: { flex: 1, gap: 4 },
  wide: { flex: 1, flexDirection: 'row' },
  revocation: { flexDirection: 'row', paddingVertical: 16 },
  text: { fontSize: 14, lineHeight: 21 },
  large: { fontSize: 18, lineHeight: 26 },
});
