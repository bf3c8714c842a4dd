module.exports = (api) => {
  const isTest = api.env('test');
  return {
    // Jest doesn't say which engine phones have, and the transforms for any other take long.
    presets: [['babel-preset-expo', { native: { unstable_transformProfile: 'hermes-stable' } }]],
    // Jest runs everything as CommonJS, late modules included.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
