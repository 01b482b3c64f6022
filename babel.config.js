module.exports = (api) => {
  const profile = api.env('test')
    ? // Spares the tests' workers the rewriting of what every engine understands.
      'hermes-stable'
    : // The bench runs the Android script in an engine older than a phone's.
      process.env.QUVERA_OLD_ENGINE && 'hermes-v0';
  return {
    // Else the bundler knows the engine that it builds for.
    presets: [['babel-preset-expo', profile ? { unstable_transformProfile: profile } : {}]],
    // The bundler's cache knows this setting, so that no release is made of what it adds.
    plugins: process.env.QUVERA_TEST_TOOLS === '1' ? ['./scripts/noteEvaluation.js'] : [],
  };
};
