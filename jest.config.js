const { watchPlugins: _, transform, ...web } = require('jest-expo/web/jest-preset');
const { '\\.[jt]sx?$': _js, ...assets } = transform;

// Packages that ship as ES modules or TypeScript, so that jest must translate them. One more such package: add it here.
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

// The users' zone has summer time, which a machine in UTC would never see. TZ=America/Los_Angeles npm run unit shows another.
process.env.TZ ??= 'Europe/Berlin';

// `npx jest -i` keeps the tests in one process, where a debugger stops in them. A limit for workers would start one all the same.
const hasWorkers = !process.argv.some((option) => option === '-i' || option === '--runInBand');

module.exports = {
  // A screen loaded on demand translates hundreds of modules when the cache is cold, perhaps on a busy machine.
  testTimeout: 180_000,
  // Else each worker grows to a gigabyte, and only giving that back takes nearly all the time that jest allows it to end in.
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
