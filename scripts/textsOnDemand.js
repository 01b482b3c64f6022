// A catalogue whose parts are made when the first text of each is asked for: all at once they would take a phone a fifth
// of the time to the first page.
const { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const { basename, join } = require('node:path');

const CATALOGUES = join(__dirname, '../src/i18n/catalogues');
const MADE = join(__dirname, '../node_modules/.cache/texts');
/** Letters. A part that is shorter costs less than being asked for. */
const SHORT = 1500;

const literal = (node) => {
  const text = JSON.stringify(node);
  if (typeof node !== 'object' || text.length < SHORT) return text;
  const parts = Object.entries(node).map(([name, part]) => {
    const key = JSON.stringify(name);
    const made = literal(part);
    if (made.length < SHORT) return `${key}:${made}`;
    return `get ${key}(){const value=${made};Object.defineProperty(this,${key},{value});return value}`;
  });
  return `{${parts.join(',\n')}}`;
};

/** Writes a module for each catalogue, and gives the catalogues' paths with those of their modules. */
exports.writeTextModules = () => {
  mkdirSync(MADE, { recursive: true });
  return new Map(
    readdirSync(CATALOGUES).map((name) => {
      const path = join(CATALOGUES, name);
      const made = join(MADE, `${basename(name, '.json')}.js`);
      // Another build may be reading it.
      const fresh = `${made}.${process.pid}`;
      const texts = literal(JSON.parse(readFileSync(path, 'utf8')));
      // Marked as a module, or importing it would ask for each part to copy it.
      writeFileSync(fresh, `exports.__esModule=true;exports.default=${texts};\n`);
      renameSync(fresh, made);
      return [path, made];
    }),
  );
};
