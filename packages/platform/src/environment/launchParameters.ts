/** The URL parameters that the app was started with: `?link=kelvo://…`, `?shortcut=TRACK`, `?notification=…`, `?run=…`. */
const given = new URLSearchParams(globalThis.location?.search);
const names = ['link', 'shortcut', 'notification'] as const;
/** Every path without a file extension opens the app and counts as a link, such as `/questionnaire/IBS-main`. */
const isWebLink = /^\/[^.]+$/.test(globalThis.location?.pathname ?? '/');
if (isWebLink && !given.has('link')) {
  given.set('link', location.origin + location.pathname);
}

function changeAddress(change: (parameters: URLSearchParams) => void) {
  const address = new URL(location.href);
  change(address.searchParams);
  if (address.href !== location.href) {
    history.replaceState(history.state, '', address);
  }
}

/**
 * Links can contain secret codes, so they are removed from the address bar at once. `run` stays, because a restarted run is still the same
 * run.
 */
if (globalThis.location && globalThis.history) {
  changeAddress((parameters) => {
    for (const name of names) {
      parameters.delete(name);
    }
  });
  if (isWebLink) {
    history.replaceState(history.state, '', `/${location.search}${location.hash}`);
  }
}

/** Puts the launch parameters back into the URL, for a reload that comes before the app has followed its launch link. */
export function restoreLaunchParameters(): void {
  changeAddress((parameters) => {
    for (const name of names) {
      const value = given.get(name);
      if (value) {
        parameters.set(name, value);
      }
    }
  });
}

export function launchParameter(name: (typeof names)[number] | 'run'): string | undefined {
  return given.get(name) || undefined;
}

/** The id that an automated run of the app passes at start. */
export function launchArgument(): string | undefined {
  return launchParameter('run');
}
