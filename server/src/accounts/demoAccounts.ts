import { type ServerContext } from '../context';
import { createAccount, linkDevice } from './accountStore';
import { type HealthId, type Metadata } from './accountTypes';
import { DAY_MS } from './calendar';
import { hashPassword } from './secrets/passwords';

export const DEMO_PASSWORD = 'Kelvo-Demo-2026';

interface DemoAccount {
  email: string;
  nickname: string;
  diseases: string[];
  /** What the entry questionnaire would have found, as keys of the food tags. */
  allergies?: string[];
  groups?: string[];
  type?: string;
  /** The screen on which an unfinished sign-up continues. Omitted when the sign-up is finished. */
  screen?: string;
  /** True when no device is linked yet: the first one needs only the password. */
  isUnlinked?: boolean;
  /** Omitted when no health ID is linked. The id must be one that the simulated insurers know. */
  healthId?: HealthId;
  /** The week of the programme that began yesterday. The third when omitted. */
  week?: number;
}

/** One of each kind of user that the app tells apart. */
export const demoAccounts: readonly DemoAccount[] = [
  { email: 'mia@kelvo.example', nickname: 'Mia', diseases: ['IBS'], allergies: ['nuts', 'lactose'] },
  { email: 'jonas@kelvo.example', nickname: 'Jonas', diseases: ['IBD:CD'] },
  { email: 'ute@kelvo.example', nickname: 'Ute', diseases: ['IBD:UC'], type: 'diga' },
  { email: 'frida@kelvo.example', nickname: 'Frida', diseases: ['IBD:UC'], groups: ['flare_up'] },
  { email: 'paul@kelvo.example', nickname: 'Paul', diseases: ['IBD:CD'], groups: ['post_flare_up'] },
  { email: 'rolf@kelvo.example', nickname: 'Rolf', diseases: ['HB:R'] },
  { email: 'stella@kelvo.example', nickname: 'Stella', diseases: ['IBS'], type: 'study', groups: ['ibs_study', 'ibs_intervention_group'] },
  { email: 'konrad@kelvo.example', nickname: 'Konrad', diseases: ['IBS'], type: 'study', groups: ['ibs_study', 'ibs_control_group'] },
  {
    email: 'carla@kelvo.example',
    nickname: 'Carla',
    diseases: ['IBS'],
    type: 'study',
    groups: ['ibs_study', 'ibs_control_group', 'sham_app_completed'],
  },
  {
    email: 'gesa@kelvo.example',
    nickname: 'Gesa',
    diseases: ['IBS'],
    healthId: { id: 'G504817262', organization_name: 'Barmer' },
  },
  { email: 'nora@kelvo.example', nickname: 'Nora', diseases: ['IBS'], week: 9 },
  { email: 'ole@kelvo.example', nickname: 'Ole', diseases: ['IBD:UC'], week: 9 },
  { email: 'hilde@kelvo.example', nickname: 'Hilde', diseases: ['HB:R'], week: 9 },
  { email: 'dana@team.kelvo.example', nickname: 'Dana', diseases: ['IBS'] },
  { email: 'neu@kelvo.example', nickname: 'Nele', diseases: ['IBS'], screen: 'ProgramSelection' },
  {
    email: 'neu-studie@kelvo.example',
    nickname: 'Theo',
    diseases: ['IBS'],
    type: 'study',
    groups: ['ibs_study', 'ibs_intervention_group'],
    screen: 'PhoneEntry',
  },
  {
    email: 'neu-pilot@kelvo.example',
    nickname: 'Paula',
    diseases: ['IBS'],
    type: 'study',
    groups: ['ibs_pre_pilot_study'],
    screen: 'PhoneEntry',
  },
  { email: 'neu-rezept@kelvo.example', nickname: 'Emin', diseases: ['IBS'], type: 'diga', screen: 'Referral' },
  { email: 'ohne-geraet@kelvo.example', nickname: 'Anna', diseases: ['IBS'], isUnlinked: true },
  { email: 'ohne-tagebuch@kelvo.example', nickname: 'Leo', diseases: ['IBD:CD'] },
];

function metadataFor(
  { email, nickname, diseases, allergies = [], groups = [], type = 'normal', screen, week = 3 }: DemoAccount,
  now: Date,
) {
  const joined = new Date(now.getTime() - (week * 7 + 24) * DAY_MS).toISOString();
  return {
    email,
    nickname,
    diseases,
    allergies,
    groups,
    type,
    country: 'DE',
    timezone: 'Europe/Berlin',
    acceptedPrivacyVersion: 725,
    acceptedPrivacyTimestamp: joined,
    acceptedTermsOfUseVersion: 4,
    acceptedTermsOfUseTimestamp: joined,
    acceptedTrackingTimestamp: screen ? null : joined,
    onboardingDoneOnDate: screen ? null : joined,
    onboardingState: screen ? { screen, step: `${screen} Checkpoint` } : {},
    timestampLastModified: joined,
  } satisfies Partial<Metadata>;
}

/** Cached, because hashing is slow on purpose and tests start hundreds of servers. */
let demoHash: Promise<string> | undefined;

export async function seed(context: ServerContext): Promise<void> {
  demoHash ??= hashPassword(DEMO_PASSWORD);
  const passwordHash = await demoHash;
  for (const demo of demoAccounts) {
    const account = createAccount(context, { passwordHash, recoveryCodeHash: null, metadata: metadataFor(demo, context.now()) });
    account.demo = true;
    account.healthIds = demo.healthId && [demo.healthId];
    if (!demo.isUnlinked) {
      // A placeholder that no real device matches, so the first sign-in asks for the recovery code and then links the user's device.
      linkDevice(context, account, '');
    }
  }
}
