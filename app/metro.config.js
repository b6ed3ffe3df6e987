const { createHash } = require('node:crypto');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

require('./bundles');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
config.transformer.minifierPath = require.resolve('./minifier');

// WITHOUT matches imports that are never used, but would be loaded before the launch screen: the lists of Animated, and SvgXml. WHOLE
// matches a module of React Navigation that imports all of React Native only to check for InteractionManager; interactionManager.ts
// replaces it.
const WITHOUT = /\/react-native-web\/.*\/Animated\.js .*\/Animated(Flat|Section)List$|\/react-native-svg\/.* \.\/xml$/;
const WHOLE = /\/@react-navigation\/stack\/.* \.\.\/InteractionManager$/;
config.resolver.resolveRequest = (context, name, platform) => {
  const request = `${context.originModulePath} ${name}`;
  if (WITHOUT.test(request)) {
    return { type: 'empty' };
  }
  if (/^rxjs(\/operators)?$/.test(name)) {
    // The ES2015 version of rxjs is smaller. `rxjs` also exports everything that libraries import from `rxjs/operators`.
    const conditions = [...context.unstable_conditionNames, 'es2015'];
    return context.resolveRequest({ ...context, unstable_conditionNames: conditions }, 'rxjs', platform);
  }
  return context.resolveRequest(context, WHOLE.test(request) ? path.join(__dirname, 'interactionManager.ts') : name, platform);
};

// With `inlineRequires`, a module runs when it is first used, not when the file that imports it is loaded. These packages are excluded;
// the last two would be bundled twice otherwise (see `checkCopies` in bundles.js).
const nonInlinedRequires = ['react', 'react/jsx-dev-runtime', 'react/jsx-runtime', 'react-native', 'immer', '@sentry/core'];
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true, nonInlinedRequires },
});

// EXPO_PUBLIC_* values are written into the transformed modules, but are no part of Metro's cache key:
// without this line a build with other values takes the old ones from the cache.
const publicEnv = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort(([a], [b]) => a.localeCompare(b));
config.cacheVersion = createHash('sha256').update(JSON.stringify(publicEnv)).digest('hex');

module.exports = config;
