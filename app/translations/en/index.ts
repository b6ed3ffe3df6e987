import { appFrame } from './appFrame';
import { articles } from './articles';
import { chat } from './chat';
import { common } from './common';
import { dashboard } from './dashboard';
import { diseaseMonitoring } from './diseaseMonitoring';
import { foodLists } from './foodLists';
import { healthProgram } from './healthProgram';
import { notifications } from './notifications';
import { onboarding } from './onboarding';
import { overviews } from './overviews';
import { profile } from './profile';
import { questionnaire } from './questionnaire';
import { recipes } from './recipes';
import { signIn } from './signIn';
import { therapyReport } from './therapyReport';
import { tracking } from './tracking';

export const english = {
  ...appFrame,
  ...articles,
  ...chat,
  ...common,
  ...dashboard,
  ...diseaseMonitoring,
  ...foodLists,
  ...healthProgram,
  ...notifications,
  ...onboarding,
  ...overviews,
  ...profile,
  ...questionnaire,
  ...recipes,
  ...signIn,
  ...therapyReport,
  ...tracking,
};
