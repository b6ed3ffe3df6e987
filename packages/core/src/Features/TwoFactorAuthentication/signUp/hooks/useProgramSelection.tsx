/*
 * Builds everything sign-up displays about the programs: the options, their subtypes, colours and
 * icons, and the questions on eligibility. Fixed tables at the top map program and disease ids to
 * message ids, and catalogue turns them into texts with the formatter it is given. The lookups
 * accept any string or none, and return undefined for an unknown program instead of throwing.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactElement, useMemo } from 'react';

import { HBIcon, IBDIcon, IBSIcon } from '../../../../Images';
import { type FormatMessage, type MessageId, useFormatMessage } from '../../../../Language';
import { appLinks } from '../model/appLinks';
import { useIsRefluxEdition } from '../model/edition';

export interface ProgramOption {
  id: 'IBS' | 'IBD' | 'HB';
  title: string;
  subtitle: string;
  instructionsOfUseTitle: string;
  instructionsOfUseText: string;
  /** The link to the program's own app, if there is one. */
  externalLink?: string;
}

/**
 * The id joins program and subtype, as in "IBD:CD". It must match a key of confirmations, or the
 * question about the diagnosis has no text.
 */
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

/**
 * The elements are created once and shared. They are hidden from screen readers, so the program
 * has to be named in text beside them.
 */
const icons: Record<string, ReactElement | undefined> = {
  IBS: <IBSIcon aria-hidden />,
  IBD: <IBDIcon aria-hidden />,
  HB: <HBIcon aria-hidden />,
};
const colors = { IBS: 'ibsYellow', IBD: 'ibdGreeen', HB: 'hbBlue' } as const;
const texts = {
  IBS: {
    title: 'onboarding.2FA.programselection.selectIBStitle',
    subtitle: 'onboarding.2FA.programselection.selectIBStext',
    instructionsOfUseTitle: 'onboarding.2FA.IBS.IoU.title',
    instructionsOfUseText: 'onboarding.2FA.IBS.IoU.text',
    info: 'onboarding.2FA.IBSeligibilitycheck.Infotext',
  },
  IBD: {
    title: 'onboarding.2FA.programselection.selectIBDtitle',
    subtitle: 'onboarding.2FA.programselection.selectIBDtext',
    instructionsOfUseTitle: 'onboarding.2FA.IBD.IoU.title',
    instructionsOfUseText: 'onboarding.2FA.IBD.IoU.text',
    info: 'onboarding.2FA.IBDeligibilitycheck.Infotext',
  },
  HB: {
    title: 'onboarding.2FA.programselection.selectHBtitle',
    subtitle: 'onboarding.2FA.programselection.selectHBtext',
    instructionsOfUseTitle: 'onboarding.2FA.HB.IoU.title',
    instructionsOfUseText: 'onboarding.2FA.HB.IoU.text',
    info: 'onboarding.2FA.HBeligibilitycheck.Infotext',
  },
} as const;
/** The text with which the user confirms their diagnosis, by disease. */
const confirmations: Record<string, MessageId | undefined> = {
  IBS: 'onboarding.2FA.IBSeligibilitycheck.confirmIBSdiagnosis',
  'IBD:CD': 'onboarding.2FA.IBDeligibilitycheck.confirmIBD:CDdiagnosis',
  'IBD:UC': 'onboarding.2FA.IBDeligibilitycheck.confirmIBD:UCdiagnosis',
  'HB:G': 'onboarding.2FA.HBeligibilitycheck.confirmHB:Gdiagnosis',
  'HB:R': 'onboarding.2FA.HBeligibilitycheck.confirmHB:Rdiagnosis',
  'HB:FD': 'onboarding.2FA.HBeligibilitycheck.confirmHB:FDdiagnosis',
};

/**
 * Looks at own keys only, so "toString" is no program. As a type guard it also lets the callers
 * index colors and texts with the name; a new program therefore needs an entry in both.
 */
const isProgram = (name?: string): name is ProgramOption['id'] => name !== undefined && Object.hasOwn(colors, name);

/**
 * A plain function without hooks, so that the hook below can memoize its whole result.
 */
function catalogue(formatMessage: FormatMessage, isRefluxEdition: boolean) {
  const text = (id: MessageId) => formatMessage({ id });

  const option = (id: ProgramOption['id'], externalLink?: string): ProgramOption => ({
    id,
    title: text(texts[id].title),
    subtitle: text(texts[id].subtitle),
    instructionsOfUseTitle: text(texts[id].instructionsOfUseTitle),
    instructionsOfUseText: text(texts[id].instructionsOfUseText),
    externalLink,
  });
  const programOptions = [option('IBS'), option('IBD'), option('HB', isRefluxEdition ? appLinks.eu.hb.android : undefined)];

  const ibdDiseaseSubtypes: DiseaseSubtype[] = [
    { id: 'IBD:CD', title: text('onboarding.2FA.IBD.subtype.checkbox.IBD:CD') },
    { id: 'IBD:UC', title: text('onboarding.2FA.IBD.subtype.checkbox.IBD:UC') },
  ];
  const hbDiseaseSubtypes: DiseaseSubtype[] = [
    {
      id: 'HB:R',
      title: text('onboarding.2FA.HB.subtype.checkbox.HB:R.title'),
      subtitle: text('onboarding.2FA.HB.subtype.checkboxHB:R.subtitle'),
    },
    {
      id: 'HB:FD',
      title: text('onboarding.2FA.HB.subtype.checkbox.HB:FD.title'),
      subtitle: text('onboarding.2FA.HB.subtype.checkboxHB:FD.subtitle'),
    },
  ];

  // IBD and HB have no entry of their own, only their subtypes do. "IBD:UC" yields a text, while
  // "IBD" alone or no disease yields undefined.
  const confirmationOf = (disease = '') => {
    const id = confirmations[disease];
    return id && formatMessage({ id });
  };

  return {
    programOptions,
    selectedProgram: (program?: string) => programOptions.find(({ id }) => id === program),
    // The theme is read at each call, so the memoized catalogue holds no colour from an earlier
    // theme.
    getProgramColor: (program?: string) => (isProgram(program) ? getTheme().colors[colors[program]] : undefined),
    getProgramIcon: (program = '') => icons[program],
    ibdDiseaseSubtypes,
    hbDiseaseSubtypes,
    // The list has the same four ids for every program; those that don't apply lack info. The
    // subtype takes precedence for the diagnosis: "HB:R" with "HB" uses the text of "HB:R", and
    // "IBS" without a subtype uses that of "IBS". The upper age limit is asked for IBS alone,
    // which must agree with useContradictionCheck: a condition required there but not asked here
    // would keep the button disabled.
    contradictionCheckOptions: (subtype?: string, program?: string): EligibilityQuestion[] => [
      { id: 'diagnosis', info: confirmationOf(subtype ?? program) },
      { id: 'minAge', info: text('onboarding.2FA.eligibilitycheck.Ageatleast18') },
      { id: 'maxAge', info: program === 'IBS' ? text('onboarding.2FA.eligibilitycheck.Agemax70') : undefined },
      { id: 'pregnancy', info: text('onboarding.2FA.eligibilitycheck.nopregnancy') },
    ],
    getProgramInfo: (program?: string) => (isProgram(program) ? text(texts[program].info) : undefined),
  };
}

/** The texts and icons with which sign-up presents the programs, in the app's language. */
export function useProgramSelection() {
  const formatMessage = useFormatMessage();
  const isRefluxEdition = useIsRefluxEdition();
  // The catalogue keeps its identity until the formatter or the edition changes, so its arrays and
  // functions can serve as dependencies.
  return useMemo(() => catalogue(formatMessage, isRefluxEdition), [formatMessage, isRefluxEdition]);
}
