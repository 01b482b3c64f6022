module.exports = (api) => {
  // The bundler knows the engine that it builds for. Jest compiles for the phone's, which spares its workers
  // the rewriting of what every engine understands.
  const isJest = api.env('test');
  return { presets: [['babel-preset-expo', isJest ? { unstable_transformProfile: 'hermes-stable' } : {}]] };
};
