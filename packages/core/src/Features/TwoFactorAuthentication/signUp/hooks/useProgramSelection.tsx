import { getTheme } from '@kelvo/theme';
import { type ReactElement, useMemo } from 'react';

import { HBIcon, IBDIcon, IBSIcon } from '../../../../Images';
import { type FormatMessage, type MessageId, type MessagesOf, useFormatMessage } from '../../../../Language';
import { appLinks } from '../model/appLinks';
import { useIsRefluxEdition } from '../model/edition';

export interface ProgramOption {
  id: 'IBS' | 'IBD' | 'HB';
  title: string;
  subtitle: string;
  instructionsOfUseTitle: string;
  instructionsOfUseText: string;
  /** Where the program has an app of its own. */
  externalLink?: string;
}

interface DiseaseSubtype {
  id: string;
  title: string;
  subtitle?: string;
}

export interface EligibilityQuestion {
  id: 'diagnosis' | 'minAge' | 'maxAge' | 'pregnancy';
  /** A question without a text isn't asked. */
  info?: string;
}

const icons: Record<string, ReactElement | undefined> = {
  IBS: <IBSIcon aria-hidden />,
  IBD: <IBDIcon aria-hidden />,
  HB: <HBIcon aria-hidden />,
};
const colors = { IBS: 'ibsYellow', IBD: 'ibdGreeen', HB: 'hbBlue' } as const;
/** What the user confirms, by his disease. */
const confirmations: Record<string, MessageId | undefined> = {
  IBS: 'onboarding.2FA.IBSeligibilitycheck.confirmIBSdiagnosis',
  'IBD:CD': 'onboarding.2FA.IBDeligibilitycheck.confirmIBD:CDdiagnosis',
  'IBD:UC': 'onboarding.2FA.IBDeligibilitycheck.confirmIBD:UCdiagnosis',
  'HB:G': 'onboarding.2FA.HBeligibilitycheck.confirmHB:Gdiagnosis',
  'HB:R': 'onboarding.2FA.HBeligibilitycheck.confirmHB:Rdiagnosis',
  'HB:FD': 'onboarding.2FA.HBeligibilitycheck.confirmHB:FDdiagnosis',
};

const isProgram = (name?: string): name is ProgramOption['id'] => name !== undefined && Object.hasOwn(colors, name);

function catalogue(formatMessage: FormatMessage, isRefluxEdition: boolean) {
  const text = (id: MessagesOf<'onboarding.2FA.'>) => formatMessage({ id: `onboarding.2FA.${id}` });

  const option = (id: ProgramOption['id'], externalLink?: string): ProgramOption => ({
    id,
    title: text(`programselection.select${id}title`),
    subtitle: text(`programselection.select${id}text`),
    instructionsOfUseTitle: text(`${id}.IoU.title`),
    instructionsOfUseText: text(`${id}.IoU.text`),
    externalLink,
  });
  const programOptions = [option('IBS'), option('IBD'), option('HB', isRefluxEdition ? appLinks.eu.hb.android : undefined)];

  const ibdSubtype = (id: 'IBD:CD' | 'IBD:UC'): DiseaseSubtype => ({ id, title: text(`IBD.subtype.checkbox.${id}`) });
  const hbSubtype = (id: 'HB:R' | 'HB:FD'): DiseaseSubtype => ({
    id,
    title: text(`HB.subtype.checkbox.${id}.title`),
    subtitle: text(`HB.subtype.checkbox${id}.subtitle`),
  });

  const confirmationOf = (disease = '') => {
    const id = confirmations[disease];
    return id && formatMessage({ id });
  };

  return {
    programOptions,
    selectedProgram: (program?: string) => programOptions.find(({ id }) => id === program),
    getProgramColor: (program?: string) => (isProgram(program) ? getTheme().colors[colors[program]] : undefined),
    getProgramIcon: (program = '') => icons[program],
    ibdDiseaseSubtypes: [ibdSubtype('IBD:CD'), ibdSubtype('IBD:UC')],
    hbDiseaseSubtypes: [hbSubtype('HB:R'), hbSubtype('HB:FD')],
    contradictionCheckOptions: (subtype?: string, program?: string): EligibilityQuestion[] => [
      { id: 'diagnosis', info: confirmationOf(subtype ?? program) },
      { id: 'minAge', info: text('eligibilitycheck.Ageatleast18') },
      { id: 'maxAge', info: program === 'IBS' ? text('eligibilitycheck.Agemax70') : undefined },
      { id: 'pregnancy', info: text('eligibilitycheck.nopregnancy') },
    ],
    getProgramInfo: (program?: string) => (isProgram(program) ? text(`${program}eligibilitycheck.Infotext`) : undefined),
  };
}

/** What sign-up says about the programs, in the language of the app. */
export function useProgramSelection() {
  const formatMessage = useFormatMessage();
  const isRefluxEdition = useIsRefluxEdition();
  return useMemo(() => catalogue(formatMessage, isRefluxEdition), [formatMessage, isRefluxEdition]);
}
