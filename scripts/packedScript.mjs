import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** What everybody who opens the app downloads first, in bytes. Raised on purpose only, with a reason in the commit. */
export const PACKED_SCRIPT_BUDGET = 800_000;

/** Those that the page itself asks for. The texts of other languages are fetched by whoever reads them. */
export const startScripts = (folder) =>
  [...readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script[^>]* src="([^"]+)"/g)].map(
    ([, path]) => join(folder, path),
  );

/** Of an app that was built into `folder`. */
export const packedScript = (folder) =>
  startScripts(folder).reduce((sum, script) => sum + statSync(`${script}.br`).size, 0);
