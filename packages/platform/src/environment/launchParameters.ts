/** What the app was started with: `?link=kelvo://…`, `?shortcut=TRACK`, `?run=…`. */
const given = new URLSearchParams(globalThis.location?.search);

/** Links can carry codes, so they leave the address bar at once; the run id stays, a restarted run is still the same run. */
function cleanAddressBar() {
  const address = new URL(location.href);
  address.searchParams.delete('link');
  address.searchParams.delete('shortcut');
  if (address.href !== location.href) {
    history.replaceState(history.state, '', address);
  }
}

if (globalThis.location && globalThis.history) {
  cleanAddressBar();
}

export function launchParameter(name: 'link' | 'shortcut' | 'run'): string | undefined {
  return given.get(name) || undefined;
}

/** The id that an automated run of the app passes at start. */
export function launchArgument(): string | undefined {
  return launchParameter('run');
}
