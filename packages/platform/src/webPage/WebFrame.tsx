interface Props {
  /** The name that a screen reader announces. */
  title: string;
  /** The URL of the page. Omitted when `html` holds the page itself. */
  address?: string;
  html?: string;
}

/** Shows another site's page unchanged. The page scrolls by itself and has no access to the app. */
export const WebFrame = ({ title, address, html }: Props) => (
  <iframe title={title} src={address} srcDoc={html} sandbox="allow-scripts allow-popups" style={{ flex: 1, border: 0 }} />
);
