// The user returns here from the health insurer's page. The app is open in another window and handles this address like a link from
// another app.
new BroadcastChannel('kelvo.links').postMessage(location.href);
history.replaceState(null, '', location.pathname);
window.close();
