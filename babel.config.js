// The bundler knows this preset by itself; Jest needs to be told.
module.exports = { presets: ['babel-preset-expo'] };
