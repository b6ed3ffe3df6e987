import { useConfig } from '@kelvo/app-config';
import { helpURL } from '@kelvo/app-config/constants';
import { openLink } from '@kelvo/platform/links';
import { getTheme, markdownStyles } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getProgramType } from '../../Account';
import { WaveBackground, WaveSeparator } from '../../Images/Profile';
import { useFormatMessage, useIntl } from '../../Language';
import { Markdown } from '../../Markdown';
import { Logo } from '../../SecureStart';
import { ColorText } from '../../UI/markup';
import { Text } from '../../UI/text';
import { appInfo, releaseDate } from './appInfo';

/** The medical device label: which product this is, who makes it, and what it is for. */
export function AppInfoScreen() {
  const formatMessage = useFormatMessage();
  const { formatDate, locale } = useIntl();
  const { colors, fonts } = getTheme();
  const version = useConfig('version', '');
  const { title, description, sections } = appInfo(formatMessage, useSelector(getProgramType));
  const line = { fontFamily: fonts.regular, fontSize: 15, lineHeight: 22, color: colors.dusk2 };
  return (
    // The background has the band's colour, because it shows when the page is pulled down beyond its top.
    <ScrollView testID="app_info_screen" style={{ backgroundColor: colors.primary }} contentContainerStyle={styles.page}>
      <View style={styles.band}>
        <Logo width={56} height={56} backgroundColor={colors.white} foregroundColor={colors.primary} />
        <Text style={[styles.name, { color: colors.white, fontFamily: fonts.semibold }]}>{title}</Text>
      </View>
      <View style={[styles.rest, { backgroundColor: colors.white }]}>
        <WaveBackground width="100%" height={72} preserveAspectRatio="none" />
        <View style={styles.content}>
          <Text type="small" style={[styles.release, { color: colors.grey }]}>
            {formatMessage(
              { id: 'profile.more.appInfo.releasedOnDateVersion' },
              { date: formatDate(releaseDate(), { dateStyle: 'long' }), version },
            )}
          </Text>
          {sections.map(({ icon: Sign, text, link }) => (
            <View key={text} style={styles.section}>
              <Sign />
              <ColorText
                style={styles.text}
                regularTextStyle={line}
                boldTextStyle={{ ...line, fontFamily: fonts.semibold }}
                linkTextStyle={{ ...line, color: colors.sea }}
                linkEvents={link ? [() => void openLink(helpURL(link, locale))] : undefined}
              >
                {text}
              </ColorText>
            </View>
          ))}
          <WaveSeparator style={styles.separator} />
          <Text type="header4" accessibilityRole="header">
            {title}
          </Text>
          <Markdown styles={markdownStyles()}>{description}</Markdown>
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  band: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  name: { flex: 1, fontSize: 20, lineHeight: 28 },
  rest: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 24, gap: 16 },
  release: { textAlign: 'right' },
  section: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
  separator: { alignSelf: 'center', marginVertical: 8 },
});
