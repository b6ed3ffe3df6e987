export { SentryUtil } from './SentryUtil';
