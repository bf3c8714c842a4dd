module.exports = (api) => {
  const isTest = api.env('test');
  return {
    // Jest doesn't tell Babel that the app runs on Hermes. Without this setting, Babel would also apply the slow
    // transforms for other JavaScript engines.
    presets: [['babel-preset-expo', { native: { unstable_transformProfile: 'hermes-stable' } }]],
    // Jest can't run dynamic imports, so Babel converts them to `require`.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
