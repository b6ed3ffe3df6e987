// Measures how much script a first visit loads before the launch screen appears, and how long that takes on this machine.
import { withApp } from './app/openApp.mjs';

await withApp(async (page) => {
  const scripts = [];
  page.on('request', (request) => {
    if (request.resourceType() === 'script') {
      scripts.push(request);
    }
  });
  const started = performance.now();
  // The app sends this request right before it renders the launch screen.
  await Promise.all([page.waitForRequest(/generate-204/), page.goto('/', { waitUntil: 'commit' })]);
  const shown = performance.now() - started;
  const sizes = await Promise.all(scripts.slice().map((script) => script.sizes()));
  const total = sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0);
  console.log(`compressed script before the launch screen: ${Math.round(total / 1024)} kB`);
  console.log(`launch screen after: ${Math.round(shown)} ms`);
});
