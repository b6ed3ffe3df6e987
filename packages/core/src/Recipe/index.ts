export { Search, type SearchHandle, type SearchProps } from './components/Search';
