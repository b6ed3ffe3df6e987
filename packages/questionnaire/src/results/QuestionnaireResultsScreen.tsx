import { getQuestionnaireReport } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { TopBar } from '@kelvo/core/UI/headers';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useQuery } from '@tanstack/react-query';
import { useContext } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { APIContext } from '../APIContext';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { HBQuestionnaireResult } from './HBQuestionnaireResult';
import { IBDQuestionnaireResult } from './ibd/IBDQuestionnaireResult';
import { IBDQuestionnaireSummary } from './ibd/IBDQuestionnaireSummary';
import { normalised, type ResultProps } from './model';
import { QuestionnaireResult } from './QuestionnaireResult';
import { useBackLeadsOn, useWaysOut } from './useWaysOut';

function Result(props: ResultProps) {
  const { track, reports } = props.questionnaireResult;
  switch (track) {
    case 'IBD':
      return reports.length > 1 ? <IBDQuestionnaireSummary {...props} /> : <IBDQuestionnaireResult {...props} />;
    case 'HB':
      return <HBQuestionnaireResult {...props} />;
    default:
      return <QuestionnaireResult {...props} />;
  }
}

/** What the user's answers say, and how that has changed since his first questionnaire. */
export function QuestionnaireResultsScreen() {
  const { slug } = useQuestionnaire();
  const client = useContext(APIContext);
  const formatMessage = useFormatMessage();
  const { closeBoth } = useWaysOut();
  useBackLeadsOn();
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [`questionnaire-results-${slug}`],
    queryFn: async () => (await getQuestionnaireReport(client, slug)).data,
    enabled: slug !== '',
    meta: { isReported: true },
  });

  if (data && data.reports.length > 0) {
    return <Result questionnaireResult={normalised(data)} slug={slug} />;
  }
  const retry = () => void refetch();
  return (
    <SafeAreaViewWithInsets style={styles.screen}>
      <TopBar onBack={closeBoth} backID="questionnaire-results-back" />
      <View style={styles.content}>
        {isFetching && <ActivityIndicator size="large" color={getTheme().colors.primary} />}
        {!isFetching && data && <Text style={styles.text}>{formatMessage({ id: 'ibd.questionnaire.results.no.scores' })}</Text>}
        {!isFetching && isError && (
          <>
            <Text style={styles.text}>{formatMessage({ id: '_common.failedToFetch' })}</Text>
            <TemplateButton title={formatMessage({ id: '_common.retry' })} testID="questionnaire-results-retry" onPress={retry} />
          </>
        )}
      </View>
    </SafeAreaViewWithInsets>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 },
  text: { textAlign: 'center' },
});
