import { type ServerContext } from '../../context';
import { claimMessages, forgetMessages } from '../../inbox';
import { type Account } from '../accountTypes';
import { forgetResets } from './passwordReset';
import { forgetRegistrations } from './registration';

/** Deletes the account with its sign-ups, its password resets and the messages that were sent to its user. */
export function deleteAccount(context: ServerContext, account: Account): void {
  const { email, phoneNumber } = account.metadata;
  claimMessages(context, account.id, [email, account.formerEmail, phoneNumber]);
  forgetMessages(context, account.id);
  forgetRegistrations(context, account);
  forgetResets(context, account);
  context.forget(account);
}
