import { appFrame } from './appFrame';
import { chat } from './chat';
import { common } from './common';
import { dashboard } from './dashboard';
import { notifications } from './notifications';
import { onboarding } from './onboarding';
import { overviews } from './overviews';
import { profile } from './profile';
import { signIn } from './signIn';
import { therapyReport } from './therapyReport';
import { tracking } from './tracking';

export const english = {
  ...appFrame,
  ...chat,
  ...common,
  ...dashboard,
  ...notifications,
  ...onboarding,
  ...overviews,
  ...profile,
  ...signIn,
  ...therapyReport,
  ...tracking,
};
