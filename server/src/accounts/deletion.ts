import { type ServerContext } from '../context';
import { forgetMessages } from '../inbox';
import { type Account } from './accountTypes';
import { forgetResets } from './passwordReset';
import { phoneCheckOf } from './phoneNumber';
import { forgetRegistrations } from './registration';

/** Deletes the account, and what its sign-up, its password resets and its mails have left. */
export async function deleteAccount(context: ServerContext, account: Account): Promise<void> {
  const { email, unverifiedEmail, previouslyConfirmedEmail, phoneNumber } = account.metadata;
  const addresses = [
    email,
    unverifiedEmail,
    previouslyConfirmedEmail,
    account.formerEmail,
    phoneNumber,
    phoneCheckOf(context, account).phoneNumber,
  ];
  forgetMessages(context, addresses);
  forgetRegistrations(context, account);
  forgetResets(context, account);
  await context.forget(account);
}
