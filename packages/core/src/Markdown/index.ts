// Not part of UI, so that the Markdown parser is loaded with the screens that show documents, not when the app starts.
export { Markdown, type MarkdownProps } from './Markdown';
