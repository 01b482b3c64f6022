// Bundles the Android app, and checks what its native project would ask for and how it would be drawn.
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, root, run } from './install.mjs';

/** Each permission with the feature that needs it. */
const MEANT = new Set(
  JSON.parse(readFileSync(join(root, 'scripts/permissions.json'), 'utf8')).map(({ name }) => name),
);

await installPackages();
const env = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
  QUVERA_API_URL: 'https://api.quvera.example/api',
};
const config = JSON.parse(
  await run('npx', ['expo', 'config', '--type', 'introspect', '--json'], { quiet: true, env }),
);

// A sheet's touches count from the top of the screen. Those of the app beneath must too, or the second tap of a hasty
// finger isn't known for what it is.
const template = await run(
  'tar',
  ['-xzOf', join('node_modules', 'expo', 'template.tgz'), 'package/android/gradle.properties'],
  { quiet: true },
);
const ownProperties = config._internal.modResults.android.gradleProperties;
const isEdgeToEdge =
  ownProperties.find(({ key }) => key === 'edgeToEdgeEnabled')?.value ??
  /^edgeToEdgeEnabled=(.*)$/m.exec(template)?.[1];
if (isEdgeToEdge !== 'true') {
  console.error(
    'The phone build would not be drawn edge to edge: see edgeToEdgeEnabled in gradle.properties.',
  );
  process.exit(1);
}

const permissionsOf = (manifest) =>
  [...manifest.matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g)].map(([, name]) => name);
const modules = [
  '',
  ...readdirSync(join(root, 'node_modules')).filter((name) => name.startsWith('@')),
].flatMap((scope) => readdirSync(join(root, 'node_modules', scope)).map((name) => join(scope, name)));
// Libraries add permissions of their own when Gradle merges their manifests.
const fromLibraries = modules.flatMap((name) => {
  try {
    return permissionsOf(
      readFileSync(join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'), 'utf8'),
    );
  } catch {
    return [];
  }
});
const manifest = config._internal.modResults.android.manifest.manifest;
const entries = manifest['uses-permission'] ?? [];
const removed = new Set(
  entries.filter(({ $ }) => $['tools:node'] === 'remove').map(({ $ }) => $['android:name']),
);
const asked = new Set(
  [...entries.map(({ $ }) => $['android:name']), ...fromLibraries].filter((name) => !removed.has(name)),
);
const unmeant = [...asked].filter((name) => !MEANT.has(name));
const missing = [...MEANT].filter((name) => !asked.has(name));
if (unmeant.length) console.error(`The phone build asks for permissions nobody meant: ${unmeant.join(', ')}`);
if (missing.length) console.error(`The phone build no longer asks for: ${missing.join(', ')}`);
if (unmeant.length || missing.length) process.exit(1);

const output = join(root, 'dist-android');
try {
  await run('npx', ['expo', 'export', '--platform', 'android', '--output-dir', output], {
    label: 'Bundling the Android app',
    quiet: true,
    env,
  });
} finally {
  rmSync(output, { recursive: true, force: true });
}
console.log(
  `The Android app bundles; its ${asked.size} permissions are the ones meant, and it is drawn edge to edge.`,
);
