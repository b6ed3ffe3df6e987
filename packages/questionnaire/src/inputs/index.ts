export { TestIds } from './testIds';
