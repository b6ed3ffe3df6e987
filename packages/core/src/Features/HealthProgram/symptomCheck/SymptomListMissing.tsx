import { useDispatch, useSelector } from 'react-redux';

import { fetchProgramsInit, type WithArticles } from '../../../Articles';
import { useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { CheckPage } from './CheckPage';
import { EmergencyNote } from './EmergencyNote';

/** Shown when the list of symptoms is missing. It is loaded with the programs after sign-in, which may have failed on a new phone. */
export function SymptomListMissing() {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const isFetching = useSelector(({ articles }: WithArticles) => articles.isFetchingPrograms);
  return (
    <CheckPage
      title={formatMessage({ id: 'articles.program.riskChecker.riskSymptoms' })}
      text={formatMessage({ id: isFetching ? 'articles.program.riskChecker.listLoading' : 'articles.program.riskChecker.listMissing' })}
      isLoading={isFetching}
      buttons={
        <>
          <EmergencyNote />
          <ArticleButton
            testID="symptom_check_retry"
            text={formatMessage({ id: '_common.retry' })}
            disabled={isFetching}
            onPress={() => dispatch(fetchProgramsInit())}
          />
        </>
      }
    />
  );
}
