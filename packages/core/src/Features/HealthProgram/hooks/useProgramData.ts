import { useSelector } from 'react-redux';

import { getProgramType, type WithAccountInfo } from '../../../Account';
import { type ProgramState } from '../../../Api';
import { isActionRequired, MAX_PROGRAM_WEEKS } from '../../../Articles';
import { type MessageId, useFormatMessage } from '../../../Language';

/** The diseases that share the IBD program. */
export const diseaseNames: Record<string, MessageId | undefined> = { 'IBD:UC': 'ibd.uc.name', 'IBD:CD': 'ibd.cd.name' };

const titles: typeof diseaseNames = {
  IBS: 'onboarding.2FA.diseaseselection.selectIBStitle',
  HB: 'onboarding.2FA.diseaseselection.selectHBtitle',
  ...diseaseNames,
};

export const getFirstDisease = ({ accountInfo }: WithAccountInfo) => accountInfo.diseases[0];

/** The texts of the program's header. */
export function useProgramData({ programState }: { programState?: ProgramState }) {
  const formatMessage = useFormatMessage();
  const type = useSelector(getProgramType) ?? '';
  const disease = useSelector(getFirstDisease) ?? '';
  const completed = programState?.past.length ?? 0;
  const titleId = titles[type === 'IBD' ? disease : type];
  const introText = () => {
    if (!programState) {
      return ''; // the user's progress is not loaded yet
    }
    if (completed === 0) {
      return formatMessage({ id: 'articles.program.baseline' });
    }
    return isActionRequired(programState)
      ? formatMessage({ id: 'articles.program.actionNeededToContinue' })
      : formatMessage({ id: 'articles.program.phasesCompleted' }, { completed, total: MAX_PROGRAM_WEEKS });
  };
  return { title: titleId ? formatMessage({ id: titleId }) : '', introText: introText(), currentPhaseIndex: completed };
}
