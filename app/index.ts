import './loader';
import './configure';

import { installWindowFrame } from '@kelvo/platform/window';

import { registerApp } from './register';

installWindowFrame();
registerApp();
