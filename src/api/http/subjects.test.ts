import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { subjectOf } from './subjects';

/** Of whose failure nobody is told, or which has a page that explains it. */
const WITHOUT_SUBJECT = /^\/(auth|analytics-events|deleted-members)\b/;

test('every change that the app asks for has a name, by which a member is told of a lost answer', () => {
  const api = join(__dirname, '..');
  const files = readdirSync(api, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!test)\.ts$/.test(file),
  );
  const changes = files.flatMap((file) => {
    const code = readFileSync(join(api, file), 'utf8');
    return [...code.matchAll(/apiClient\s*\.(?:post|put|patch|delete)[^(]*\(\s*(?:path)?['`]([^'`]+)/g)].map(
      ([, path = '']) => path,
    );
  });
  expect(changes.length).toBeGreaterThan(90);
  const unnamed = changes.filter((path) => subjectOf(path) === '/auth' && !WITHOUT_SUBJECT.test(path));
  expect(unnamed).toEqual([]);
});
