import { randomUUID } from 'node:crypto';

import { type ServerContext } from '../context';
import { type Account, type Metadata } from './accountTypes';

export const normalizeEmail = (email: string): string => email.trim().toLowerCase();
export const isEmail = (email: string): boolean => email.length <= 200 && /^[^\s@;,<>"]+@[^\s@.;,<>"]+(\.[^\s@.;,<>"]+)+$/.test(email);

export const allAccounts = (context: ServerContext): Account[] => context.accounts.all();
export const accountById = (context: ServerContext, id: string): Account | undefined => context.accounts.get(id);
/** An empty address matches no account: users who signed up with their health ID may have none. */
export const accountByEmail = (context: ServerContext, email: string): Account | undefined => {
  const wanted = normalizeEmail(email);
  return wanted ? context.accounts.find(({ metadata }) => metadata.email === wanted) : undefined;
};
export const accountByDevice = (context: ServerContext, device: number): Account | undefined =>
  context.accounts.find((account) => account.device?.id === device);
export const accountByHealthId = (context: ServerContext, insured: string): Account | undefined =>
  context.accounts.find(({ healthIds }) => healthIds?.some(({ id }) => id === insured) ?? false);

type NewAccount = Pick<Account, 'passwordHash' | 'recoveryCodeHash'> & { metadata: Partial<Metadata> & { email: string } };

export function createAccount(context: ServerContext, { metadata, ...secrets }: NewAccount): Account {
  const id = randomUUID();
  const now = context.now().toISOString();
  const account: Account = {
    ...secrets,
    id,
    device: null,
    sessions: [],
    metadata: {
      username: id,
      nickname: '',
      unverifiedEmail: '',
      previouslyConfirmedEmail: '',
      phoneNumber: '',
      type: 'normal',
      groups: [],
      diseases: [],
      channels: [],
      allergies: [],
      medications: [],
      customMedications: [],
      favouriteFoodItems: [],
      favouriteRecipesId: [],
      doNotTrack: true,
      doctor: null,
      sex: null,
      birthdate: null,
      onboardingDoneOnDate: null,
      onboardingState: {},
      acceptedTrackingTimestamp: null,
      acceptedEpaExportTimestamp: null,
      acceptedPeriodicEpaExportTimestamp: null,
      hasPassword: true,
      timestampLastModified: now,
      ...metadata,
      email: normalizeEmail(metadata.email),
    },
  };
  context.accounts.add(account);
  return account;
}

/** Links the device with this public key in place of the former one. Returns the device's id, which stays when the key is the same. */
export function linkDevice(context: ServerContext, account: Account, key: string): number {
  if (account.device?.key !== key) {
    const devices = context.state('devices', () => ({ last: 0 }));
    account.device = { id: (devices.last += 1), key };
  }
  return account.device.id;
}
