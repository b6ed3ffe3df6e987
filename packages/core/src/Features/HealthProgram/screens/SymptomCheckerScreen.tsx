import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { useQuery as useRecords } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { useTapPause } from '@kelvo/platform/touches';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { type RiskSymptom, saveRiskSymptoms } from '../../../Api';
import { ArticlesDBService } from '../../../Articles';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { OfflineWarning } from '../../../UI/overlays';
import { adviceTexts, SymptomDisclaimer, SymptomLearnMore, SymptomReturning } from '../symptomCheck/advicePages';
import { SymptomListMissing } from '../symptomCheck/SymptomListMissing';
import { SymptomSelectDateList } from '../symptomCheck/SymptomSelectDateList';
import { SymptomSelectList } from '../symptomCheck/SymptomSelectList';

type Page = 'Select' | 'DateSet' | 'ExpertDisclaimer' | 'LearnMore' | 'Returning';

/** Saves the reported symptoms locally. Errors are only logged: the server has the report, and the user must still see the advice. */
function keepReport(symptoms: readonly RiskSymptom[], programId: number): void {
  try {
    ArticlesDBService.saveSymptoms(symptoms, programId);
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'storeContent' } });
  }
}

/** Asks for symptoms that need a doctor, and advises the user to see one. */
export function SymptomCheckerScreen() {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  const { params } = useRoute<RouteProp<Record<string, { programId?: number } | undefined>>>();
  const programId = params?.programId;
  const [program] = useRecords('Program', ['id == $0', programId ?? 0]);
  const symptoms = program?.symptoms.slice() ?? [];
  const [page, setPage] = useState<Page>(() =>
    programId && ArticlesDBService.getSavedSymptoms(programId).length > 0 ? 'Returning' : 'Select',
  );
  const [selection, setSelection] = useState<readonly RiskSymptom[]>([]);
  useTapPause(page);
  const [isSaving, setSaving] = useState(false);
  useEffect(() => {
    if (!programId) {
      navigation.goBack();
    }
  }, [programId, navigation]);
  const advise = (title: '_common.error' | 'articles.program.riskChecker.visitExpert', ...lines: '_common.errorTryAgain'[]) => {
    alert(formatMessage({ id: title }), [...lines, ...adviceTexts].map((id) => formatMessage({ id }).trim()).join('\n\n'));
  };
  const adviseLeaver = useEffectEvent(() => {
    if (selection.length > 0 && (page === 'Select' || page === 'DateSet')) {
      advise('articles.program.riskChecker.visitExpert'); // the user has ticked an alarm symptom but leaves before the advice page
    }
  });
  useEffect(() => navigation.addListener('beforeRemove', () => adviseLeaver()), [navigation]);
  if (!programId) {
    return <OfflineWarning />;
  }

  const save = async () => {
    setSaving(true);
    try {
      const { status, data } = await saveRiskSymptoms(programId, selection);
      if (status !== 200) {
        throw new Error(`The symptoms were not taken (${status})`);
      }
      keepReport(data.symptoms, programId);
      setPage('ExpertDisclaimer');
    } catch {
      advise('_common.error', '_common.errorTryAgain');
    } finally {
      setSaving(false);
    }
  };
  const reassess = () => {
    ArticlesDBService.removeProgramSavedSymptoms(programId);
    setPage('Select');
  };
  const showArticles = () => {
    navigation.navigate(ScreenNames.SymptomRecommendations);
  };
  const lists = { symptoms, selection, onChange: setSelection };
  switch (page) {
    case 'Select':
      return symptoms.length > 0 ? <SymptomSelectList {...lists} onContinue={() => setPage('DateSet')} /> : <SymptomListMissing />;
    case 'DateSet':
      return <SymptomSelectDateList {...lists} isSaving={isSaving} onContinue={() => void save()} />;
    case 'ExpertDisclaimer':
      return <SymptomDisclaimer onUnderstood={() => setPage('LearnMore')} onReassess={reassess} />;
    case 'LearnMore':
      return <SymptomLearnMore onSeeRelated={showArticles} onClose={() => navigation.goBack()} />;
    case 'Returning':
      return <SymptomReturning onLearn={showArticles} onReassess={reassess} />;
  }
}
