// The user comes back from his insurer's page. The app waits in another window, and takes the address as a link from outside.
new BroadcastChannel('kelvo.links').postMessage(location.href);
history.replaceState(null, '', location.pathname);
window.close();
