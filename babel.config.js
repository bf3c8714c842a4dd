module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs everything as CommonJS, late modules included.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
