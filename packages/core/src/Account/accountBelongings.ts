import { type Belongings } from '../Effects';
import { type AccountInfoState } from './accountInfoSlice';
import { type AuthState } from './authSlice';

/** What the user changed of his account and has not sent waits with his records. What he was writing goes with him. */
export const accountBelongings = {
  records: { UnsavedText: false },
  slices: {
    auth: { previousCountryCode: false },
    accountInfo: { programType: false, changedFields: false, favouriteFoodsBefore: false },
  },
} satisfies Belongings<{ auth: AuthState; accountInfo: AccountInfoState }>;
