export { AlertHost } from './AlertHost';
export { alert, type AlertButton, type AlertOptions } from './queue';
