module.exports = {
  dependencies: {
    // Excludes this package from the iOS app, which doesn't need it. There, the package would intercept push messages.
    'react-native-notify-kit': { platforms: { ios: null } },
  },
};
