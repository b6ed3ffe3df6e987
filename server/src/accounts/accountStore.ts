import { randomUUID } from 'node:crypto';

import { type ServerContext } from '../context';
import { type Account, type Metadata } from './accountTypes';

interface AccountState {
  accounts: Record<string, Account>;
  lastDevice: number;
}

const stateOf = (context: ServerContext): AccountState => context.state('accounts', () => ({ accounts: {}, lastDevice: 0 }));

export const normalEmail = (email: string): string => email.trim().toLowerCase();
export const isEmail = (email: string): boolean => email.length <= 200 && /^[^\s@;,<>"]+@[^\s@.;,<>"]+(\.[^\s@.;,<>"]+)+$/.test(email);

export const allAccounts = (context: ServerContext): Account[] => Object.values(stateOf(context).accounts);
export const accountById = (context: ServerContext, id: string): Account | undefined => stateOf(context).accounts[id];
/** Who signed up with his health ID may have no address. */
export const accountByEmail = (context: ServerContext, email: string): Account | undefined =>
  allAccounts(context).find(({ metadata }) => metadata.email && metadata.email === normalEmail(email));
export const accountByDevice = (context: ServerContext, device: number): Account | undefined =>
  allAccounts(context).find((account) => account.device?.id === device);

export const accountByHealthId = (context: ServerContext, insured: string): Account | undefined =>
  allAccounts(context).find(({ healthIds }) => healthIds?.some(({ id }) => id === insured));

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
      email: normalEmail(metadata.email),
    },
  };
  stateOf(context).accounts[id] = account;
  context.save();
  return account;
}

/** Makes this the account's one device. The same key keeps its number. */
export function linkDevice(context: ServerContext, account: Account, key: string): number {
  if (account.device?.key !== key) {
    account.device = { id: (stateOf(context).lastDevice += 1), key };
  }
  context.save();
  return account.device.id;
}

export function forgetAccount(context: ServerContext, account: Account): void {
  delete stateOf(context).accounts[account.id];
  context.save();
}
