// What every text needs, and so the launch screen: this door opens no controls.
export { asTyped } from './markup/asTyped';
