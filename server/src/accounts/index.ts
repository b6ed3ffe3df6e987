import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { accessTokenRoutes } from './routes/accessTokens';
import { deviceRoutes } from './routes/devices';
import { healthIdRoutes } from './routes/healthIds';
import { emailChangeRoutes } from './routes/emailChange';
import { loginRoutes } from './routes/login';
import { metadataRoutes } from './routes/metadata';
import { passwordChangeRoutes } from './routes/passwordChange';
import { passwordResetRoutes } from './routes/passwordReset';
import { phoneNumberRoutes } from './routes/phoneNumber';
import { registrationRoutes } from './routes/registration';

export { accountByEmail, allAccounts } from './accountStore';
export { DAY_MS, dayIn, daysBetween, journalDayIn, later, timeZoneOf, todayOf } from './calendar';
export { demoAccounts, DEMO_PASSWORD, seed } from './demoAccounts';
export { clearRegistrations } from './routes/registration';
export { DEMO_RECOVERY_CODE } from './secrets/recoveryCodes';
export { accountIn, enterApp, findSession, requireSession } from './sessions';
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
