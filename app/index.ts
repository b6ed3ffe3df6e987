import './loader';
import './windowFrame';
import './configure';

import { registerApp } from './register';

registerApp();
