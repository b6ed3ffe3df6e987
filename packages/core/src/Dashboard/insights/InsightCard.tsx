/*
 * Supplies the building blocks of dashboard cards: a frame with a title bar, a version of it for
 * insights, and a footer with icon buttons. The frame knows nothing about insights; it takes ready
 * texts and a handler for the information button, so other cards can use it with their own
 * explanation. The insight version derives those texts from the insight type and explains itself
 * in an alert. The footer isn't part of the frame: a card passes it among its children.
 */
import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon, type IconName } from '../../UI/icons';
import { Text } from '../../UI/text';
import { type InsightTypesEnum } from '../dashboardTypes';
import { insightHeaderTitleFromType, insightHelpMessageFromType, insightHelpTitleFromType } from '../model/insightTexts';

interface HomeCardProps {
  title: string;
  /** The label of the information button for screen readers: it names what the button explains. */
  help: string;
  /**
   * The frame leaves the kind of explanation to its user: InsightCard opens an alert,
   * TherapyReportDownloadCard a modal.
   */
  onHelp: () => void;
  testID?: string;
  children?: ReactNode;
}

/** The frame that all cards of the Home tab share. */
export function HomeCard({ title, help, onHelp, testID, children }: HomeCardProps) {
  const { colors, fonts } = getTheme();
  return (
    <View testID={testID} style={[styles.card, { borderColor: colors.lightGrey, backgroundColor: colors.white }]}>
      <View style={[styles.bar, styles.header, { backgroundColor: colors.ashGrey }]}>
        <Text type="small" accessibilityRole="header" style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
          {title}
        </Text>
        <Button accessibilityLabel={help} hitSlop={4} onPress={onHelp} style={styles.button}>
          <Icon name="info" color={colors.darkGrey} />
        </Button>
      </View>
      {children}
    </View>
  );
}

export interface InsightCardProps {
  insightType: InsightTypesEnum;
  testID?: string;
  children?: ReactNode;
}

/** A card with an insight into the journal. Its information button opens an explanation. */
export function InsightCard({ insightType, ...rest }: InsightCardProps) {
  const formatMessage = useFormatMessage();
  // Serves as the label of the information button and as the title of the alert, so a screen
  // reader announces what will open.
  const help = formatMessage(insightHelpTitleFromType(insightType));
  return (
    <HomeCard
      {...rest}
      title={formatMessage(insightHeaderTitleFromType(insightType))}
      help={help}
      onHelp={() => alert(help, formatMessage(insightHelpMessageFromType(insightType)), [{ text: 'OK' }], { cancelable: false })}
    />
  );
}

interface InsightFooterProps {
  openDetailView?: () => void;
  openSettingsView?: () => void;
}

/** The buttons at the bottom of a card. A button is shown only if its handler is given. */
export function InsightFooter({ openDetailView, openSettingsView }: InsightFooterProps) {
  // The bar itself is drawn even without handlers, as an empty strip with a top border. A card
  // that needs no buttons should leave the footer out, as StoolRepartitionInsightView does for
  // short lists. The dividing line needs both buttons.
  const formatMessage = useFormatMessage();
  const { lightGrey } = getTheme().colors;
  return (
    <View style={[styles.bar, styles.footer, { borderColor: lightGrey }]}>
      {openSettingsView && (
        <FooterButton
          testID="open-settings-view-button"
          label={formatMessage({ id: 'dashboard.bestWorstDays.settings' })}
          icon="settings"
          onPress={openSettingsView}
        />
      )}
      {openDetailView && openSettingsView && <View style={[styles.line, { backgroundColor: lightGrey }]} />}
      {openDetailView && (
        <FooterButton
          testID="open-detail-view-button"
          label={formatMessage({ id: 'articles.program.foodList.seeAll' })}
          icon="chevronRight"
          onPress={openDetailView}
        />
      )}
    </View>
  );
}

/**
 * The button has no visible text, so the label is what screen readers get. The hit slop is limited
 * to top and bottom: the footer's two buttons are 0.5 apart, and wider touch areas would overlap.
 */
const FooterButton = ({ label, icon, ...rest }: { label: string; icon: IconName; testID: string; onPress: () => void }) => (
  <Button {...rest} accessibilityLabel={label} hitSlop={{ top: 4, bottom: 4 }} style={styles.button}>
    <Icon name={icon} size={22} color={getTheme().colors.darkGrey} />
  </Button>
);

/**
 * The card doesn't clip its children, so the header rounds its own top corners; otherwise its grey
 * background would cover the curve of the border. It uses 12 - 1 = 11 because it lies inside a
 * border of 1. DaysToGoPlaceHolder repeats that 11 for the bottom corners and must change along
 * with this value.
 */
const RADIUS = 12;

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: RADIUS },
  bar: { minHeight: 36, flexDirection: 'row', alignItems: 'center' },
  header: { paddingLeft: 12, borderTopLeftRadius: RADIUS - 1, borderTopRightRadius: RADIUS - 1 },
  title: { flex: 1, minWidth: 0, fontSize: 12, lineHeight: 17 },
  footer: { justifyContent: 'flex-end', borderTopWidth: 0.5 },
  button: { width: 48, height: 36 },
  line: { width: 0.5, height: 36 },
});
