export { openApp } from './App';
