module.exports = {
  dependencies: {
    // On an iPhone it would take push messages away from those who show them, and nothing there needs it.
    'react-native-notify-kit': { platforms: { ios: null } },
  },
};
