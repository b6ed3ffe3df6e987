// A separate entry point for what the launch screen needs, too: it loads none of the package's controls.
export { escapeMarkup } from './markup/escapeMarkup';
