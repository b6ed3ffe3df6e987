import { getConfig } from '@kelvo/app-config';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';

import { getQuestionnaireSlug } from '../../../../Api';

type Programs = Record<string, { t0?: { slug?: string } } | undefined>;

/** The name of the questionnaire that a program begins with. Without the server's answer the app's own table serves. */
export async function getEntryQuestionnaireSlug(program?: string): Promise<string> {
  const fromServer = await getQuestionnaireSlug(0).then(
    ({ data }) => data.questionnaire,
    (error: unknown) => {
      SentryUtil.captureException(error);
      return undefined;
    },
  );
  return fromServer || getConfig<Programs>('programs', {})[program ?? '']?.t0?.slug || 'ibs-main';
}
