interface PageBeside {
  show(url: string): void;
  close(): void;
}

/** The empty window that `prepareBeside` has opened for the next `openBeside`. */
let prepared: Window | null = null;

function openEmptyPage(): Window | null {
  const page = window.open('', '_blank');
  if (page) {
    page.opener = null; // with "noopener", `window.open` would return null even when the window is open
  }
  return page;
}

/**
 * Opens an empty window beside the app. Browsers allow that only while they handle a user's touch. If the URL must first be requested from
 * a server, call this during the touch, and `openBeside` once the URL is known.
 */
export function prepareBeside(): void {
  prepared = openEmptyPage();
}

/** Returns the window from `prepareBeside` or opens a new one. Returns null when the browser blocks it. */
export function openBeside(): PageBeside | null {
  const page = prepared?.closed === false ? prepared : openEmptyPage();
  prepared = null;
  return (
    page && {
      show: (url) => {
        page.location.href = url;
      },
      close: () => {
        page.close();
      },
    }
  );
}
