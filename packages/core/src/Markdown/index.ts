// A room of its own, so that the parser is fetched with the screens that show documents and not at the start.
export { Markdown, type MarkdownProps } from './Markdown';
