export { ShamAppStack } from './ShamAppStack';
