declare const require: (id: string) => unknown;

// What import() and fast refresh need on the web. `import 'expo'` would do it too, and add 280 kB to the first chunk.
require('expo/src/Expo.fx');
