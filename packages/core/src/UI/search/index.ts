export { FoundCount } from './FoundCount';
export { returnFocusToSearch } from './returnFocusToSearch';
export { Search, type SearchHandle, type SearchProps } from './Search';
export { SearchBar, type SearchBarProps } from './SearchBar';
