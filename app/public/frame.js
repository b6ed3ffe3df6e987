// Runs inside the web pages that the app shows. They can't reach the app, so this tells it how high they are and what is pressed.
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
    // Safari draws nothing, and so observes nothing, in a frame that has no height yet.
    measure();
    watch.observe(document.body);
  };
  addEventListener('DOMContentLoaded', () => void document.fonts.ready.then(begin));
  addEventListener('load', begin);

  // Who reads is there.
  for (const sign of ['pointerdown', 'keydown']) {
    addEventListener(sign, () => tell({ isUsed: true }), true);
  }
  // Swipes over this page turn those of the app.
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
