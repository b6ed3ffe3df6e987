// A script that does not arrive, on a bad line or because the app was just renewed, would leave the page empty for ever.
const isWorthIt = async (script) => {
  const page = await (await fetch('/', { cache: 'no-store' })).text();
  return !page.includes(script) || (await fetch(script, { method: 'HEAD', cache: 'no-store' })).ok;
};

/** Loaded anew without a connection, the browser would show a page of its own instead, and stay there. */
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
