const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.transformer.minifierPath = require.resolve('./scripts/minify.js');
// The minifier names the parameters of modules too. Both in turn took longer, for larger files.
config.transformer.unstable_disableNormalizePseudoGlobals = true;

// Both are written into the transformed files, so a file transformed for others must not be used again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([config.transformer.minifierPath, settings]);

// Modules run when they are first needed, not all of them while the app starts.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  const { transform } = await getTransformOptions(...about);
  return { transform: { ...transform, inlineRequires: true } };
};

// Browsers that run the app know classes. The other form of a package would bring them anew.
config.resolver.unstable_conditionsByPlatform.web.push('es2015');

const own = (file) => ({ type: 'sourceFile', filePath: require.resolve(`./src/platform/${file}`) });

const replacements = {
  // The app writes its documents with gql.tada. The client's own way would bring a second parser into the first script.
  'graphql-tag': { type: 'empty' },
};

/**
 * For modules of react-native-web, whatever words it imports them with. One that an update has taken away ends the build,
 * which would only make a slower app.
 */
const browserReplacements = new Map([
  [require.resolve('react-native-web/dist/exports/ScrollView/ScrollViewBase'), own('ScrollViewBase.tsx')],
  [require.resolve('react-native-web/dist/vendor/react-native/VirtualizedList'), own('VirtualizedList.ts')],
  [
    require.resolve('react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer'),
    own('CellRenderer.ts'),
  ],
  [require.resolve('react-native-web/dist/modules/createDOMProps'), own('hints.ts')],
  [require.resolve('react-native-web/dist/modules/forwardedProps'), own('hints.ts')],
  [require.resolve('react-native-web/dist/modules/useElementLayout'), own('elementLayout.ts')],
]);

config.resolver.resolveRequest = (context, name, platform) => {
  const found = replacements[name] ?? context.resolveRequest(context, name, platform);
  const replacement = platform === 'web' ? browserReplacements.get(found.filePath) : undefined;
  // Ours are made from those that they replace.
  return replacement && replacement.filePath !== context.originModulePath ? replacement : found;
};

module.exports = config;
