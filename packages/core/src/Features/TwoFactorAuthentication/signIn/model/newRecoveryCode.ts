import { generateRecoveryCode, getHasUnnotedCode, setHasUnnotedCode } from '../../../../Api';
import { isRejectedByServer } from '../../failedRequest';

/**
 * Requests a new recovery code. This invalidates the previous code, even if the response is lost or the app is closed while the code is
 * displayed. So every sign-in shows a new code until the user confirms that they have written it down.
 */
export async function createRecoveryCode(): Promise<{ code: string; device: number }> {
  const former = getHasUnnotedCode();
  await setHasUnnotedCode('true');
  try {
    return (await generateRecoveryCode()).data;
  } catch (error) {
    if (isRejectedByServer(error)) {
      await setHasUnnotedCode(former);
    }
    throw error;
  }
}

export const hasUnnotedCode = (): boolean => Boolean(getHasUnnotedCode());
export const markRecoveryCodeNoted = (): Promise<void> => setHasUnnotedCode(null);
