export { InfoBox } from './InfoBox';
export { AccessibilityLabels, TestIds } from './testIds';
