const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.transformer.minifierPath = require.resolve('./scripts/minify.js');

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

// The app writes its documents with gql.tada. The client's own way would bring a second parser into the first script.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'graphql-tag' ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
