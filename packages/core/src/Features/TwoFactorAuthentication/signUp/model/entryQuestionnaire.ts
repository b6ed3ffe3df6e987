import { getConfig } from '@kelvo/app-config';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';

import { getQuestionnaireSlug } from '../../../../Api';

type Programs = Record<string, { t0?: { slug?: string } } | undefined>;

/** The slug of a program's entry questionnaire. If the request fails, the app's own configuration is used. */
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
