export * from './elements';
export { VALUE } from './findTags';
export * from './span';
