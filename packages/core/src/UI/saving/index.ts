export { useDatabaseWrite } from './useDatabaseWrite';
