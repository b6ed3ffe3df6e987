import { type Belongings } from '../Effects';
import { type AccountInfoState } from './accountInfoSlice';
import { type AuthState } from './authSlice';

/** All of this is dropped when another user signs in. `takeOverJournal` keeps the account changes that were not uploaded. */
export const accountBelongings = {
  records: { UnsavedText: false },
  slices: {
    auth: { previousCountryCode: false },
    accountInfo: { programType: false, changedFields: false, favouriteFoodsBefore: false },
  },
} satisfies Belongings<{ auth: AuthState; accountInfo: AccountInfoState }>;
