import { Config } from '@kelvo/app-config';
import { localStorageItem } from '@kelvo/platform/browserStore';

const mark = localStorageItem<'on'>('kelvo.healthID');

/**
 * No program offers the sign-in with the health ID yet. To test it, open the app once with "?healthID": this browser then keeps it
 * switched on. Not possible in production builds.
 */
function isOn(): boolean {
  if (Config.appEnv === 'production') {
    return false;
  }
  if (new URLSearchParams(globalThis.location?.search).has('healthID')) {
    mark.set('on');
  }
  return mark.get() === 'on';
}

export const withHealthID = <Program extends object>(programs: Record<string, Program>): Record<string, Program> =>
  isOn()
    ? Object.fromEntries(Object.entries(programs).map(([name, program]) => [name, { ...program, allowGesundheitsIDLogin: true }]))
    : programs;
