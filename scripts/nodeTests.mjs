// `nodeTests.mjs REPORT FOLDER …`. Node 20's test runner takes no patterns on its command line, so the files are found here.
import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { run } from 'node:test';
import { spec } from 'node:test/reporters';

const [report, ...folders] = process.argv.slice(2);
const files = folders.flatMap((folder) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => name.endsWith('.test.ts'))
    .map((name) => join(folder, name)),
);
const totals = { passed: 0, failed: 0 };
const isTest = ({ details, file, name }) => details?.type !== 'suite' && !(file && name.endsWith('.test.ts'));

const stream = run({ files, concurrency: true });
stream.on('test:pass', (event) => {
  if (isTest(event)) totals.passed += 1;
});
stream.on('test:fail', (event) => {
  if (isTest(event)) totals.failed += 1;
  process.exitCode = 1;
});
stream.compose(spec).pipe(process.stdout);
stream.on('end', () => {
  if (totals.passed === 0) process.exitCode = 1;
  writeFileSync(report, JSON.stringify(totals));
});
