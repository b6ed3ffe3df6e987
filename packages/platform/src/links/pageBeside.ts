interface PageBeside {
  show(url: string): void;
  close(): void;
}

/** Waits for its address. */
let prepared: Window | null = null;

function openEmptyPage(): Window | null {
  const page = window.open('', '_blank');
  if (page) {
    page.opener = null; // "noopener" would do this, but then nobody could tell whether there is a page
  }
  return page;
}

/**
 * Opens an empty page beside the app. Browsers allow that only while they handle a touch of the user: whoever must first ask for the
 * address calls this at the touch, and `openBeside` when he comes to it.
 */
export function prepareBeside(): void {
  prepared = openEmptyPage();
}

/** The prepared page, or a new one. Nothing when the browser keeps it shut. */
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
