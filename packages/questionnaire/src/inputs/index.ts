export { AccessibilityLabels, TestIds } from './testIds';
