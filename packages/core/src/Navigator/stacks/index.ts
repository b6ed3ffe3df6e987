export { AppStack } from './AppStack';
export { ShamAppStack } from './ShamAppStack';
export { PersonalizedRecipesStack } from './smallStacks';
