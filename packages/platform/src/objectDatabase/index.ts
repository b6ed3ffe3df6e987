export { openObjectDatabase } from './open';
export { DatabaseOpenError, openErrorOf } from './openError';
export type {
  DatabaseConfiguration,
  Key,
  ListChange,
  LiveList,
  ObjectDatabase,
  ObjectSchema,
  OpenProblem,
  PropertyOptions,
  PropertyType,
  Sorting,
  Span,
  StoredRecord,
} from './types';
