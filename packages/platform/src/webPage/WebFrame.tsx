interface Props {
  /** What a screen reader calls it. */
  title: string;
  /** Either an address or the page itself. */
  address?: string;
  html?: string;
}

/** Another site's page, as it is: it scrolls by itself and has no access to the app. */
export const WebFrame = ({ title, address, html }: Props) => (
  <iframe title={title} src={address} srcDoc={html} sandbox="allow-scripts allow-popups" style={{ flex: 1, border: 0 }} />
);
