export { FoundCount } from './FoundCount';
export { goOnTyping } from './goOnTyping';
export { Search, type SearchHandle, type SearchProps } from './Search';
export { SearchBar, type SearchBarProps } from './SearchBar';
