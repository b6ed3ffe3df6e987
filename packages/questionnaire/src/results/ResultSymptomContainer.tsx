/*
 * Shows the signs found in one report under two tabs, one for the user's own track and one for
 * everything else. The chosen tab is the only state. It picks `OwnSigns` or `OtherSigns`, and both
 * get the same props and take their lists from the report, where a missing list counts as empty.
 * `Signs` draws the expandable lists of the second tab, while the first tab shows just the names.
 */
import { parameterizedString } from '@kelvo/app-config/texts';
import { type QuestionnaireReport, type QuestionnaireReportResponse, type ReportSign } from '@kelvo/core/Api';
import { type MessageId, useFormatMessage } from '@kelvo/core/Language';
import { Icon, type IconName } from '@kelvo/core/UI/icons';
import { Text } from '@kelvo/core/UI/text';
import { Accordion } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getLocalisedTrack } from './getLocalisedTrack';
import { MarkedText } from './MarkedText';

interface SymptomProps {
  /**
   * Decides the name that is put into the headings and onto the first tab.
   */
  track: QuestionnaireReportResponse['track'];
  currentResult: QuestionnaireReport;
}

/** A list of signs, each of which expands to show its description. */
function Signs({ title, icon, color, signs }: { title: MessageId; icon: IconName; color: string; signs: readonly ReportSign[] }) {
  const formatMessage = useFormatMessage();
  const { medium, regular } = getTheme().fonts;
  // Leaves out the title as well, so `OtherSigns` can render both of its lists without checking
  // them.
  if (signs.length === 0) {
    return null;
  }
  // The entry at `signs.length - 1` gets a transparent separator: of three signs, the one at index
  // 2 ends without a line. The others get `false`, which React Native ignores as a style.
  return (
    <View>
      <Text style={{ fontFamily: medium }}>{formatMessage({ id: title })}</Text>
      <Accordion
        animate
        list={signs.map(({ name, description }, index) => ({
          name,
          description,
          image: <Icon name={icon} color={color} />,
          titleStyle: { fontFamily: medium },
          descriptionStyle: { fontFamily: regular },
          separatorStyle: index === signs.length - 1 && styles.noLine,
        }))}
      />
    </View>
  );
}

/** The signs that suggest the user's disease. */
function OwnSigns({ track, currentResult: { signsMain = [] } }: SymptomProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const name = getLocalisedTrack(track, formatMessage);
  // Both variants of the heading go through here, so that each gets the name of the track and the
  // header role for screen readers.
  const heading = (id: MessageId) => (
    <Text accessibilityRole="header" style={{ fontFamily: fonts.medium }}>
      {parameterizedString(formatMessage({ id }), name)}
    </Text>
  );
  // Finding no signs is a result of its own and is explained, so the tab is never blank.
  if (signsMain.length === 0) {
    return (
      <>
        {heading('articles.questionnaire.result.signsMainTitleNone')}
        <Text>{formatMessage({ id: 'articles.questionnaire.result.signsMainExplanationNone' })}</Text>
      </>
    );
  }
  // Only the names are listed here, and they are the keys too, so a name may occur once per
  // report.
  return (
    <>
      {heading('articles.questionnaire.result.signsMainTitle')}
      {signsMain.map((sign) => (
        <View key={sign.name} style={styles.sign}>
          <Icon name="correct" color={colors.primary} />
          <Text style={[styles.text, { fontFamily: fonts.medium }]}>{sign.name}</Text>
        </View>
      ))}
    </>
  );
}

/** The signs that suggest a danger or another disease. */
function OtherSigns({ track, currentResult: { signsDanger = [], signsOther = [] } }: SymptomProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // True only if both lists are empty. With no danger signs and two others the sum is 2, so the
  // normal heading appears, but without the warning card, which depends on the danger signs alone.
  const isNone = signsDanger.length + signsOther.length === 0;
  const title = isNone ? 'articles.questionnaire.result.signsOtherTitleNone' : 'articles.questionnaire.result.signsOtherTitle';
  return (
    <>
      <Text accessibilityRole="header" style={{ fontFamily: fonts.medium }}>
        {parameterizedString(formatMessage({ id: title }), getLocalisedTrack(track, formatMessage))}
      </Text>
      {signsDanger.length > 0 && (
        <View style={[styles.warning, { borderColor: colors.carrotRed }]}>
          <Icon name="warning" color={colors.carrotRed} />
          <MarkedText style={styles.text}>{formatMessage({ id: 'articles.questionnaire.result.otherDangerWarning' })}</MarkedText>
        </View>
      )}
      <Text>
        {formatMessage({
          id: isNone ? 'articles.questionnaire.result.signsMainExplanationNone' : 'articles.questionnaire.result.otherExplanation',
        })}
      </Text>
      <Signs title="articles.questionnaire.result.alarmSymptomsTitle" icon="warning" color={colors.carrotRed} signs={signsDanger} />
      <Signs title="articles.questionnaire.result.otherSymptomsTitle" icon="help" color={colors.dusk2} signs={signsOther} />
    </>
  );
}

export function ResultSymptomContainer(props: SymptomProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // Starts with the user's own track. `QuestionnaireResult` renders this container for the first
  // report only, so the choice is lost when the user moves to another report and comes back.
  const [isOther, setOther] = useState(false);
  // Draws one of the two tabs. `isForOther` says which tab it is, and comparing it with the state
  // tells whether it is chosen, so exactly one of them is highlighted.
  const tab = (title: string, isForOther: boolean) => {
    const isChosen = isForOther === isOther;
    return (
      <Pressable
        role="tab"
        aria-selected={isChosen}
        testID={isForOther ? 'questionnaire-result-others' : 'questionnaire-result-track'}
        onPress={() => {
          setOther(isForOther);
        }}
        style={[styles.tab, { backgroundColor: isChosen ? colors.primary : colors.white }]}
      >
        <Text style={[styles.tabText, { fontFamily: fonts.medium, color: isChosen ? colors.white : colors.primary }]}>{title}</Text>
      </Pressable>
    );
  };
  // The capital letter is needed, because JSX takes a lower-case name for a built-in element. The
  // two tabs are different components, so switching unmounts the old one and any state inside it
  // starts afresh.
  const Content = isOther ? OtherSigns : OwnSigns;
  return (
    <View style={styles.container}>
      <View role="tablist" style={[styles.pill, { backgroundColor: colors.white }]}>
        {tab(getLocalisedTrack(props.track, formatMessage), false)}
        {tab(formatMessage({ id: 'articles.questionnaire.result.other' }), true)}
      </View>
      <Content {...props} />
    </View>
  );
}

/**
 * The negative margin of `container` cancels the horizontal padding of 16 in `ReportPages`, so the
 * grey reaches the edges of the screen, and its own padding moves the text back in line. The two
 * values must change together. The radius of `pill`, 28, is that of `tab`, 24, plus the padding of
 * 4, which keeps the curves parallel.
 */
const styles = StyleSheet.create({
  container: { gap: 16, marginHorizontal: -16, padding: 16, backgroundColor: '#eef1f2' },
  pill: { flexDirection: 'row', padding: 4, borderRadius: 28 },
  tab: { flex: 1, minHeight: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  tabText: { textAlign: 'center' },
  text: { flex: 1 },
  sign: { flexDirection: 'row', gap: 12 },
  warning: { flexDirection: 'row', gap: 12, padding: 16, borderWidth: 1, borderRadius: 6, backgroundColor: '#fff1ef' },
  noLine: { backgroundColor: 'transparent' },
});
