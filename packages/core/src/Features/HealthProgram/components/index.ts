export { Header, type HeaderProps } from './Header';
export { Toolkit, type ToolkitProps } from '../toolkit/Toolkit';
