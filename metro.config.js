const http = require('node:http');
const { getDefaultConfig } = require('expo/metro-config');
const { writeTextModules } = require('./scripts/textsOnDemand');

// With live bindings, a file's default imports are evaluated as soon as the file is, needed or not: that costs
// opening the app a tenth of its time.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS ??= '0';

const config = getDefaultConfig(__dirname);

// Screens are plain imports that are evaluated when their route is first opened.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// While developing, the catalogues themselves are read, so that a changed text shows at once.
const textModules = writeTextModules();
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const made = context.dev ? undefined : textModules.get(found.filePath);
  return made ? { type: 'sourceFile', filePath: made } : found;
};

// Without this every letter of an Indian script becomes a six-character escape.
config.transformer.minifierConfig = {
  ...config.transformer.minifierConfig,
  output: { ...config.transformer.minifierConfig?.output, ascii_only: false },
};

// With test tools, `x.tools.ts` takes the place of `x.ts`. A release never sees such a file, nor what it imports.
if (process.env.QUVERA_TEST_TOOLS === '1') config.resolver.sourceExts.unshift('tools.ts', 'tools.tsx');

// The cache must never hand a release the code that a build with test tools made, nor one setting's
// values to a build made with another.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('QUVERA_') && name !== 'QUVERA_DEV_SERVER')
    .sort(),
);

// In development the API answers at the bundler's own address, for the browser and for a phone alike.
const apiServer = process.env.QUVERA_DEV_SERVER;
if (apiServer) {
  config.server.enhanceMiddleware = (middleware) => (request, response, next) => {
    if (!request.url.startsWith('/api/')) return middleware(request, response, next);
    const forwarded = http.request(
      `${apiServer}${request.url}`,
      { method: request.method, headers: request.headers },
      (answer) => {
        response.writeHead(answer.statusCode, answer.headers);
        answer.pipe(response);
      },
    );
    forwarded.on('error', () => response.writeHead(503).end());
    request.pipe(forwarded);
  };
}

module.exports = config;
