/*
 * Lays out a result page: the carousel with all reports, then the points, the further content, the
 * next steps and the buttons for the selected one. The selected index lives here. The carousel
 * changes it through `setSlideIndex`, and the new report then flows down to the scores, the danger
 * signs and the child function. One animated opacity is shared with the carousel, so that its date
 * and danger signs fade together with the content below while the user drags.
 */
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { QuestionnaireScreenNames } from '../flow/screenNames';
import { DangerSigns } from './DangerSigns';
import { indexOfReport, type ResultProps } from './model';
import { ResultBottomButtons } from './ResultBottomButtons';
import { ResultCarouselContainer } from './ResultCarouselContainer';
import { ResultPoints, type TwoScores } from './ResultPoints';

interface ReportPagesProps extends ResultProps {
  /**
   * Called for the selected report and also for each slide of the carousel, so it should be quick
   * and depend on the report alone.
   */
  getScores: (report: QuestionnaireReport) => TwoScores;
  /** Renders the further content of the selected report. */
  children: (report: QuestionnaireReport, index: number) => ReactNode;
  testID?: string;
}

/** While the user drags the reports, the content of the previously selected one fades. */
const FADE_MS = 200;

/** The reports side by side, and the content of the selected one. */
export function ReportPages({ questionnaireResult: { reports }, slug, getScores, children, testID }: ReportPagesProps) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // Computed once. A later change of `slug` or `reports` doesn't move the user away from the
  // report that they have selected.
  const [firstIndex] = useState(() => indexOfReport(reports, slug));
  const [slideIndex, setSlideIndex] = useState(firstIndex);
  // Kept in state so that the same value survives each render. A new one would jump back to full
  // opacity and lose a running fade.
  const [opacity] = useState(() => new Animated.Value(1));
  // An index without a report gives an empty one, so that the parts below needn't handle
  // undefined.
  const report = reports[slideIndex] ?? {};
  const handleScroll = (isDragging: boolean) => {
    // Dims to 0.2 rather than 0, so the old content stays faintly visible until the next report is
    // selected.
    Animated.timing(opacity, { toValue: isDragging ? 0.2 : 1, duration: FADE_MS, useNativeDriver: false }).start();
  };
  return (
    <ScrollView testID={testID} style={styles.screen}>
      <ResultCarouselContainer
        reports={reports}
        firstIndex={firstIndex}
        currentResult={report}
        getScores={getScores}
        setSlideIndex={setSlideIndex}
        handleScroll={handleScroll}
        animatedContentOpacity={opacity}
      >
        <DangerSigns signs={report.signsDanger} />
      </ResultCarouselContainer>
      <Animated.View style={{ opacity }}>
        <ResultPoints {...getScores(report)} />
        <View style={styles.content}>
          {children(report, slideIndex)}
          <View>
            <Text type="header4" accessibilityRole="header" style={styles.heading}>
              {formatMessage({ id: 'articles.questionnaire.result.nextStepsTitle' })}
            </Text>
            <Text>
              {formatMessage({
                id:
                  slideIndex === 0
                    ? 'articles.questionnaire.result.nextStepsExplanationFirst'
                    : 'articles.questionnaire.result.nextStepsExplanation',
              })}
            </Text>
          </View>
          <ResultBottomButtons
            slug={slug}
            pdfReport={() => {
              // This is the slug of the page and not of the selected report, so the PDF is the
              // same whichever slide is chosen.
              navigation.navigate(QuestionnaireScreenNames.QuestionnairePdfReport, { slug });
            }}
          />
        </View>
      </Animated.View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { gap: 24, paddingHorizontal: 16, paddingTop: 24 },
  heading: { marginBottom: 8 },
});
