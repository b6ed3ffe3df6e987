import './loader';
import './windowFrame';
import './configure';

import { nextTask } from '@kelvo/platform/clock';

import { keepForOffline } from './offline';
import { registerApp } from './register';

keepForOffline();
// Loading the modules has just blocked the page. Waiting for the next task lets it respond to input before more code runs.
void nextTask().then(() => {
  registerApp();
});
