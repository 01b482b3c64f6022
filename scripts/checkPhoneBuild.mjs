// Makes the Android app's native project and its bundle, and looks in them for what only a phone would show.
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { exportPhoneScript } from './exportApp.mjs';
import { installPackages, root, run } from './install.mjs';
import { MISSING } from './missingOnPhones.js';

/** Each permission with the feature that needs it. */
const MEANT = new Set(
  JSON.parse(readFileSync(join(root, 'scripts/permissions.json'), 'utf8')).map(({ name }) => name),
);

/** What must stand in a file of the native project, and what a member would see without it. */
const NEEDED = [
  {
    file: 'gradle.properties',
    text: /^edgeToEdgeEnabled=true$/m,
    // A sheet's touches count from the top of the screen. Those of the app beneath must too.
    otherwise: "the second tap of a hasty finger isn't known for what it is",
  },
  {
    file: 'app/src/main/res/values/styles.xml',
    text: /"Theme\.App\.SplashScreen"[\s\S]*?"android:windowBackground">@color\/iconBackground</,
    otherwise: "each start shows the template's drawing",
  },
  {
    file: 'app/src/main/res/values/styles.xml',
    text: /"AppTheme"[\s\S]*?"android:windowBackground">@color\/activityBackground<[\s\S]*?<\/style>/,
    otherwise: 'each start flashes white before the script has drawn anything',
  },
  {
    file: 'app/src/main/res/values/styles.xml',
    text: /"AppTheme"[\s\S]*?"android:useBoundsForWidth"[^>]*>false<[\s\S]*?<\/style>/,
    otherwise: 'since Android 15 buttons and chips lose their last word',
  },
  {
    file: 'app/src/main/AndroidManifest.xml',
    text: /"expo\.modules\.notifications\.default_notification_icon" android:resource="@drawable\/notification_icon"/,
    otherwise: "notices have the app's own icon, which some phones can't draw",
  },
  {
    file: 'app/src/main/AndroidManifest.xml',
    text: /android:dataExtractionRules="@xml\/no_transfer"/,
    otherwise: 'a new phone that is set up from this one rings for medicines with nobody signed in',
  },
];

/** Calls of what the phone's engine lacks. The app's own are found by their types; these may be a package's. */
const FAILING_CALL = new RegExp(
  Object.entries(MISSING)
    .flatMap(([owner, names]) =>
      names.map((name) => (owner.endsWith('.prototype') ? `\\.${name}\\(` : `\\b${owner}\\.${name}\\(`)),
    )
    // Its iterators have no methods of a list.
    .concat(
      '\\.(?:values|keys|entries)\\(\\)\\s*\\.(?:map|filter|find|some|every|reduce|forEach|flatMap|take|drop|toArray)\\(',
    )
    .join('|'),
);

const faults = [];

await installPackages();
const env = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
  QUVERA_API_URL: 'https://api.quvera.example/api',
};

const permissionsOf = (manifest) =>
  [...manifest.matchAll(/<uses-permission\b[^>]*android:name="([^"]+)"[^>]*>/g)].map(([entry, name]) => ({
    name,
    isRemoved: entry.includes('tools:node="remove"'),
  }));
const modules = [
  '',
  ...readdirSync(join(root, 'node_modules')).filter((name) => name.startsWith('@')),
].flatMap((scope) => readdirSync(join(root, 'node_modules', scope)).map((name) => join(scope, name)));
// Packages add permissions of their own when Gradle merges their manifests. Those of its own libraries aren't known here.
const fromPackages = modules.flatMap((name) => {
  try {
    return permissionsOf(
      readFileSync(join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'), 'utf8'),
    );
  } catch {
    return [];
  }
});

const project = join(root, 'android');
const wasThere = existsSync(project);
const asked = new Set();
try {
  const args = ['expo', 'prebuild', '--platform', 'android', '--no-install'];
  await run('npx', args, { label: 'Making the native project', quiet: true, env });
  const read = (file) => readFileSync(join(project, file), 'utf8');
  for (const { file, text, otherwise } of NEEDED) {
    if (!text.test(read(file))) faults.push(`android/${file} lacks ${text}: ${otherwise}.`);
  }
  const own = permissionsOf(read('app/src/main/AndroidManifest.xml'));
  const removed = new Set(own.filter(({ isRemoved }) => isRemoved).map(({ name }) => name));
  for (const { name } of [...own, ...fromPackages]) if (!removed.has(name)) asked.add(name);
} finally {
  if (!wasThere) rmSync(project, { recursive: true, force: true });
}
const unmeant = [...asked].filter((name) => !MEANT.has(name));
const missing = [...MEANT].filter((name) => !asked.has(name));
if (unmeant.length) faults.push(`The phone build asks for permissions nobody meant: ${unmeant.join(', ')}`);
if (missing.length) faults.push(`The phone build no longer asks for: ${missing.join(', ')}`);

const script = await exportPhoneScript();
const { sources, sourcesContent } = JSON.parse(readFileSync(`${script}.map`, 'utf8'));
for (const [place, source] of sources.entries()) {
  const [call] = FAILING_CALL.exec(sourcesContent[place]) ?? [];
  if (call) faults.push(`${source} fails on a phone, whose engine lacks ${call}`);
}
const system = { darwin: 'osx-bin', win32: 'win64-bin' }[process.platform] ?? 'linux64-bin';
const compiler = join(root, 'node_modules/hermes-compiler/hermesc', system, 'hermesc');
const compiled = `${script}.hbc`;
await run(compiler, ['-emit-binary', '-w', '-out', compiled, script], {
  label: "Compiling it for the phone's engine",
  quiet: true,
});
rmSync(compiled);

for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
console.log(
  `The Android app bundles. The ${asked.size} permissions that it and its npm packages ask for are the ones meant.`,
);
