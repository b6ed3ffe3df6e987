/*
 * Loads the reports of the current questionnaire and hands them to the result page for their
 * track. While there are none it shows the loading page, an error page with a retry, or a message
 * that there are no scores. The checks run in that order, with existing data first, so a refetch
 * in the background doesn't hide results that are already there.
 */
import { getQuestionnaireReport, retryUpTo } from '@kelvo/core/Api';
import { useQuery } from '@tanstack/react-query';
import { useContext } from 'react';

import { APIContext } from '../APIContext';
import { LoadingUI } from '../flow/LoadingUI';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { RetryUI } from '../flow/RetryUI';
import { HBQuestionnaireResult } from './HBQuestionnaireResult';
import { IBDQuestionnaireResult } from './ibd/IBDQuestionnaireResult';
import { IBDQuestionnaireSummary } from './ibd/IBDQuestionnaireSummary';
import { normalised, type ResultProps } from './model';
import { QuestionnaireResult } from './QuestionnaireResult';
import { useBackLeadsOn, useResultExits } from './useResultExits';

function Result(props: ResultProps) {
  const { track, reports } = props.questionnaireResult;
  switch (track) {
    case 'IBD':
      // A single report has nothing to be compared with, so the summary needs at least two.
      return reports.length > 1 ? <IBDQuestionnaireSummary {...props} /> : <IBDQuestionnaireResult {...props} />;
    case 'HB':
      return <HBQuestionnaireResult {...props} />;
    // Any track without a case of its own ends up here.
    default:
      return <QuestionnaireResult {...props} />;
  }
}

/** The user's results, and how they have changed since the first questionnaire. */
export function QuestionnaireResultsScreen() {
  const { slug } = useQuestionnaire();
  const client = useContext(APIContext);
  const { closeBoth } = useResultExits();
  useBackLeadsOn();
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: [`questionnaire-results-${slug}`],
    queryFn: async () => (await getQuestionnaireReport(client, slug)).data,
    enabled: slug !== '',
    retry: retryUpTo(1), // only one retry, because the user is waiting
    meta: { isReported: true },
  });

  // `reports` may be missing in the response.
  if (data?.reports?.length) {
    return <Result questionnaireResult={normalised(data)} slug={slug} />;
  }
  // Comes before the error check, so that pressing retry brings back the loading page.
  if (isFetching) {
    return <LoadingUI />;
  }
  // The second page is for a response without reports and for an empty slug, which disables the
  // query. It offers no retry.
  return isError ? (
    <RetryUI onRetry={() => void refetch()} onBack={closeBoth} />
  ) : (
    <RetryUI message="ibd.questionnaire.results.no.scores" onBack={closeBoth} />
  );
}
