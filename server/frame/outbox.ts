import { randomUUID } from 'node:crypto';
import { accessSync, chmodSync, constants, mkdirSync } from 'node:fs';
import { readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

export type Mail = { to: string; subject: string; text: string };

const addressLine = (to: string) => `To: ${to}`;

/** Stands where a mail service will: letters lie in a folder that only its owner can read. */
export const openOutbox = (folder: string) => {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  chmodSync(folder, 0o700);
  return {
    folder,
    canSend: () => {
      try {
        accessSync(folder, constants.W_OK);
        return true;
      } catch {
        return false;
      }
    },
    send: async ({ to, subject, text }: Mail) => {
      const name = `${new Date().toISOString().replaceAll(':', '-')}-${randomUUID().slice(0, 8)}.txt`;
      const draft = join(folder, `.${name}`);
      await writeFile(draft, `${addressLine(to)}\nSubject: ${subject}\n\n${text}\n`, { mode: 0o600 });
      // Whoever watches the folder never sees half a letter.
      await rename(draft, join(folder, name));
    },
    /** Deletes every letter to an address. */
    forget: async (address: string) => {
      for (const name of await readdir(folder)) {
        const file = join(folder, name);
        const text = await readFile(file, 'utf8').catch(() => '');
        if (text.startsWith(`${addressLine(address)}\n`)) await rm(file, { force: true });
      }
    },
  };
};
