const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the transformed files, so a file transformed for other settings must not be used again.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

// Browsers that run the app know classes. The other form of a package would bring them anew.
config.resolver.unstable_conditionsByPlatform.web.push('es2015');

// The app writes its documents with gql.tada. The client's own way would bring a second parser into the first script.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'graphql-tag' ? { type: 'empty' } : context.resolveRequest(context, name, platform);

config.transformer.minifierPath = require.resolve('./scripts/minify.js');

module.exports = config;
