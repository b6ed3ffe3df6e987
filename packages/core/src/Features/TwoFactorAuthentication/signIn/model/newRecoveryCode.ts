import { generateRecoveryCode, getHasUnnotedCode, setHasUnnotedCode } from '../../../../Api';
import { isRefused } from '../../failedRequest';

/**
 * A new code ends the one before, also when its answer gets lost or the app is closed while it shows. Until the user says that
 * he has noted it, each sign-in shows him a fresh one.
 */
export async function createRecoveryCode(): Promise<{ code: string; device: number }> {
  const former = getHasUnnotedCode();
  await setHasUnnotedCode('true');
  try {
    return (await generateRecoveryCode()).data;
  } catch (error) {
    if (isRefused(error)) {
      await setHasUnnotedCode(former);
    }
    throw error;
  }
}

export const hasUnnotedCode = (): boolean => Boolean(getHasUnnotedCode());
export const endUnnotedCode = (): Promise<void> => setHasUnnotedCode(null);
