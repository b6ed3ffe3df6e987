import { buildSetting } from '../environment';

const androidInbox = 'intent:#Intent;action=android.intent.action.MAIN;category=android.intent.category.APP_EMAIL;end';
const iPhoneInbox = 'message://';

/** The page on which the local backend shows all mails. `undefined` for any other backend. */
const localInbox = () =>
  (buildSetting('appEnv') ?? buildSetting('APP_ENV')) !== 'production' && buildSetting('API_BASE_URL') === `${location.origin}/api/`
    ? `${location.origin}/inbox`
    : undefined;

/** Opens the user's mail app. Rejects on systems where a page can't open one. */
export async function openInbox(): Promise<void> {
  const page = localInbox();
  if (page) {
    window.open(page, '_blank', 'noopener');
    return;
  }
  const app = /android/i.test(navigator.userAgent) ? androidInbox : /iphone|ipad/i.test(navigator.userAgent) ? iPhoneInbox : undefined;
  if (!app) {
    throw new Error('There is no mail app to open');
  }
  location.assign(app);
}
