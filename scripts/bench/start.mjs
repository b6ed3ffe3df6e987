// How much script a first visit loads before the launch screen shows, and how long that takes on this machine.
import { withApp } from './app/openApp.mjs';

await withApp(async (page) => {
  const sizes = [];
  page.on('response', (response) => {
    // The welcome page's script comes along, but nothing waits for it yet.
    if (response.request().resourceType() === 'script' && !response.url().includes('__welcome-')) {
      const size = response.request().sizes();
      sizes.push(
        size.then(
          ({ responseBodySize }) => responseBodySize,
          () => 0,
        ),
      );
    }
  });
  const started = performance.now();
  // The launch screen's first deed is to look for the server.
  await Promise.all([page.waitForRequest(/generate-204/), page.goto('/', { waitUntil: 'commit' })]);
  const shown = performance.now() - started;
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  console.log(`compressed script before the launch screen: ${Math.round(total / 1024)} kB`);
  console.log(`launch screen after: ${Math.round(shown)} ms`);
});
