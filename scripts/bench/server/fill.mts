// Fills a data folder with accounts that each have a journal of one year, and prints an access token for each account.
import { createContext } from '../../../server/src/createContext';
import { createAccount } from '../../../server/src/accounts/accountStore';
import { signIn } from '../../../server/src/accounts/sessions';
import { openStore } from '../../../server/src/state/store';
import { createDemoEntries, lives } from '../../../server/src/tracking/demoJournal';
import { journalOf } from '../../../server/src/tracking/journal';

const [dataFolder = '', accounts = ''] = process.argv.slice(2);
const now = new Date();
const yearAgo = new Date(now.getTime() - 365 * 86400_000);
/** Users don't record every day, so every ninth day stays empty. */
const isRecorded = ({ timestamptracking }: { timestamptracking: string }) => Math.floor(Date.parse(timestamptracking) / 86400_000) % 9 > 0;
const journals = (Object.keys(lives) as (keyof typeof lives)[]).map((name) => createDemoEntries(name, yearAgo, now).filter(isRecorded));

const store = openStore(dataFolder);
const context = createContext(store, { dataFolder, codes: {}, now: () => now });
for (let index = 0; index < Number(accounts); index += 1) {
  const token = await store.unit(() => {
    const metadata = {
      email: `user-${index}@example.org`,
      nickname: 'Ada',
      diseases: ['IBS'],
      onboardingDoneOnDate: yearAgo.toISOString(),
    };
    const account = createAccount(context, { passwordHash: '', recoveryCodeHash: null, metadata });
    const { entries } = journalOf(context, account);
    journals[index % journals.length]?.forEach((entry) => entries.put(entry.realmIdString, entry));
    return signIn(context, account).accessToken;
  });
  console.log(token);
}
store.close();
