const { createHash } = require('node:crypto');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

require('./bundles');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// One of its files asks for all of React Native to find out whether one thing is there. Here it is.
config.resolver.resolveRequest = (context, name, platform) => {
  const isWhole = name === '../InteractionManager' && context.originModulePath.includes('/@react-navigation/stack/');
  return context.resolveRequest(context, isWhole ? path.join(__dirname, 'interactionManager.ts') : name, platform);
};
// A module runs when it is first used, not when the file that imports it is read. The last two would come twice (see bundles.js).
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
