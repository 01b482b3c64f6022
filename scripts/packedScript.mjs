import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** What everybody who opens the app downloads first, in bytes. Raised on purpose only, with a reason in the commit. */
export const PACKED_SCRIPT_BUDGET = 800_000;

/** Of an app that was built into `folder`. */
export const packedScript = (folder) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => name.endsWith('.js.br'))
    .reduce((sum, name) => sum + statSync(join(folder, name)).size, 0);
