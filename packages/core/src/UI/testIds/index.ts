export { accessibilityLabels } from './accessibilityLabels';
export { testConstants } from './testConstants';
