/*
 * Wraps an asynchronous step so that its failure is recorded with context.
 */
import { SentryUtil } from '@kelvo/app-config/crash-reporter';

/** Reports an error and rethrows it. */
export async function reporting<Result>(step: string, facts: object, task: () => Promise<Result>): Promise<Result> {
  try {
    // Without `await`, a rejection would bypass the `catch` below.
    return await task();
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step, ...facts } });
    throw error;
  }
}
