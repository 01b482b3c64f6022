module.exports = (api) => {
  // The bundler knows the engine that it builds for. The tests are compiled for the phone's, which spares their
  // workers the rewriting of what every engine understands.
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', isTest ? { unstable_transformProfile: 'hermes-stable' } : {}]],
    // The bundler's cache knows this setting, so that no release is made of what it adds.
    plugins: process.env.QUVERA_TEST_TOOLS === '1' ? ['./scripts/noteEvaluation.js'] : [],
  };
};
