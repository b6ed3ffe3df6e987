import './loader';
import './windowFrame';
import './configure';

import { nextTask } from '@kelvo/platform/clock';

import { keepForOffline } from './offline';
import { registerApp } from './register';

keepForOffline();
// Much code has just been read: the page answers before more of it runs.
void nextTask().then(() => {
  registerApp();
});
