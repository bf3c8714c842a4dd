const resolve = require('@react-native/jest-preset/jest/resolver');

/** The app's own modules come in their browser form, which needs no phone. Packages keep the phone's. */
module.exports = (path, options) => {
  const isOurs = !options.basedir.includes('node_modules');
  const extensions = options.extensions?.filter((extension) => !(isOurs && /^\.(ios|native)\./.test(extension)));
  return resolve(path, { ...options, extensions });
};
