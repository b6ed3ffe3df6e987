// Runs inside the web pages that the app embeds. These pages can't access the app, so this script sends it their height and the user's
// actions.
(() => {
  const { key } = document.currentScript.dataset;
  const tell = (news) => parent.postMessage({ key, ...news }, '*');

  let told = 0;
  const measure = () => {
    // A page that is hidden has no size.
    const height = innerWidth && Math.ceil(document.body.getBoundingClientRect().bottom);
    if (height && height !== told) {
      told = height;
      tell({ height });
    }
  };
  const watch = new ResizeObserver(measure);
  const begin = () => {
    // Safari renders nothing in a frame without a height, so the observer would never be called.
    measure();
    watch.observe(document.body);
  };
  addEventListener('DOMContentLoaded', () => void document.fonts.ready.then(begin));
  addEventListener('load', begin);

  // Tells the app that the user is active, because the app doesn't receive the events of this page.
  for (const sign of ['pointerdown', 'keydown']) {
    addEventListener(sign, () => tell({ isUsed: true }), true);
  }
  // Tells the app about touches, because swiping over this page also turns the pages of the app.
  for (const [event, isTouched] of [
    ['touchstart', true],
    ['touchend', false],
    ['touchcancel', false],
  ]) {
    addEventListener(event, () => tell({ isTouched }), { passive: true });
  }
  addEventListener(
    'click',
    (event) => {
      const link = event.target.closest('a[href]');
      if (!link) {
        return;
      }
      event.preventDefault();
      const [, place] = /^#(.*)/.exec(link.getAttribute('href')) ?? [];
      const target = place && document.getElementById(decodeURIComponent(place));
      if (target) {
        tell({ place: Math.round(target.getBoundingClientRect().top) });
      } else if (place === undefined) {
        tell({ link: link.href });
      }
    },
    true,
  );
})();
