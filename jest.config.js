const { watchPlugins: _, transform, ...web } = require('jest-expo/web/jest-preset');
const { '\\.[jt]sx?$': _js, ...assets } = transform;

// Packages that are published as ES modules or TypeScript, so jest must transpile them. Add further packages of this kind here.
const translated =
  '(jest-)?react-native|@react-native|expo|@expo|@react-navigation|react-intl/|@formatjs/|intl-messageformat/|@noble/|uuid/|idb/|marked/|lottie-web/|@kelvo/|barcode-detector/|kabelwerk/|zxing-wasm/|(fontkit|brotli|dfa|linebreak|png-js|restructure|unicode-trie|unicode-properties)/|d3-|internmap/';
const transformIgnorePatterns = [`/node_modules/(?!(${translated}))`];
const babel = [
  'babel-jest',
  {
    configFile: false,
    babelrc: false,
    presets: ['babel-preset-expo'],
    plugins: [require.resolve('./scripts/jest-modules.js')],
    caller: { name: 'metro', bundler: 'metro', platform: 'web' },
  },
];

// The users' time zone has daylight saving time, which tests in UTC would never notice.
// To test another zone: TZ=America/Los_Angeles npm run unit
process.env.TZ ??= 'Europe/Berlin';

// `npx jest -i` runs the tests in a single process, so that a debugger can stop in them. With a memory limit for workers, jest would
// start a worker anyway.
const hasWorkers = !process.argv.some((option) => option === '-i' || option === '--runInBand');

module.exports = {
  // Loading a screen on demand transpiles hundreds of modules when the cache is empty, which is slow on a busy machine.
  testTimeout: 180_000,
  // Without this limit, each worker grows to a gigabyte. Freeing that memory takes almost as long as jest waits for a worker to exit.
  ...(hasWorkers && { workerIdleMemoryLimit: '400MB' }),
  projects: [
    {
      displayName: 'logic', // *.test.ts: plain Node
      rootDir: __dirname,
      testEnvironment: 'node',
      globals: { __DEV__: true },
      setupFiles: ['<rootDir>/scripts/jest-logic.js'],
      testMatch: ['<rootDir>/{app,packages,server}/**/*.test.ts'],
      transform: { '\\.[cm]?[jt]sx?$': babel },
      transformIgnorePatterns,
    },
    {
      ...web,
      displayName: 'ui', // *.test.tsx: components, in jsdom
      rootDir: __dirname,
      testEnvironment: '<rootDir>/scripts/jest-ui-environment.js',
      setupFiles: [...web.setupFiles, '<rootDir>/scripts/jest-ui.js'],
      testMatch: ['<rootDir>/{app,packages}/**/*.test.tsx'],
      transform: { '\\.[cm]?[jt]sx?$': babel, ...assets },
      transformIgnorePatterns,
    },
  ],
};
