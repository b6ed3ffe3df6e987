import { Config } from '@kelvo/app-config';
import { outsideMark } from '@kelvo/platform/browserStore';

const mark = outsideMark<'on'>('kelvo.healthID');

/** No program offers the health ID yet. Opened once with "?healthID", a browser has it on, in any build that isn't for users. */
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
