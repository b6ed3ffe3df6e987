// Reloads the page if one of its scripts could not be loaded, because of a bad connection or because the app has just been updated.
// Without this, the page would stay empty.
const isWorthIt = async (script) => {
  const page = await (await fetch('/', { cache: 'no-store' })).text();
  return !page.includes(script) || (await fetch(script, { method: 'HEAD', cache: 'no-store' })).ok;
};

/** Reloads once the server has the script or a newer page. Reloading offline would leave the user on the browser's error page. */
const loadAgain = async (script, pause) => {
  await new Promise((resolve) => {
    setTimeout(resolve, pause);
  });
  if (await isWorthIt(script).catch(() => false)) {
    location.reload();
  } else {
    void loadAgain(script, Math.min(2 * pause, 30_000));
  }
};

addEventListener(
  'error',
  ({ target }) => {
    if (target instanceof HTMLScriptElement && target.defer) {
      void loadAgain(new URL(target.src).pathname, 1000);
    }
  },
  true,
);
