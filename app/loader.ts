declare const require: (id: string) => unknown;

// Sets up import() and fast refresh for the web. `import 'expo'` would do this, too, but add 280 kB to the first bundle.
require('expo/src/Expo.fx');
