import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { accessTokenRoutes } from './accessTokens';
import { deviceRoutes } from './devices';
import { healthIdRoutes } from './healthIds';
import { emailChangeRoutes } from './emailChange';
import { loginRoutes } from './login';
import { metadataRoutes } from './metadata';
import { passwordChangeRoutes } from './passwordChange';
import { passwordResetRoutes } from './passwordReset';
import { phoneNumberRoutes } from './phoneNumber';
import { registrationRoutes } from './registration';

export { accountByEmail, allAccounts } from './accountStore';
export { DAY_MS, dayIn, daysBetween, journalDayIn, later, todayOf, zoneOf } from './calendar';
export { demoAccounts, DEMO_PASSWORD, seed } from './demoAccounts';
export { DEMO_RECOVERY_CODE } from './recoveryCodes';
export { accountIn, findSession, signedIn } from './sessions';
export { issueToken, readToken, revokeToken } from './tokens';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  const parts = [
    accessTokenRoutes,
    registrationRoutes,
    loginRoutes,
    deviceRoutes,
    healthIdRoutes,
    passwordResetRoutes,
    passwordChangeRoutes,
    phoneNumberRoutes,
    emailChangeRoutes,
    metadataRoutes,
  ];
  for (const part of parts) {
    app.route('/', part(context));
  }
  return app;
}
