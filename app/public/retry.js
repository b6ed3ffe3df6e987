// A script that does not arrive, on a bad line or because the app was just renewed, would leave the page empty for ever.
addEventListener(
  'error',
  ({ target }) => {
    if (target instanceof HTMLScriptElement && target.defer) {
      setTimeout(() => location.reload(), 2000);
    }
  },
  true,
);
