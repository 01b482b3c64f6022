import { localDateString } from '../../../lib/dates/localDate';
import { type ChosenFile, files } from '../../../platform/files';
import { randomBytes } from '../../../platform/randomBytes';
import type { CycleDoc } from '../diary/cycleDoc';
import { BACKUP_FOLDER, clearBackupCopies } from './backupCopies';
import { createBackup, MAX_FILE_CHARS } from './backupFile';

export type BackupPickResult = ({ status: 'picked' } & ChosenFile) | { status: 'cancelled' | 'unreadable' };

/**
 * Seals the diary in a file and hands it to whichever app the member chooses. To make the file takes a phone many seconds,
 * after which the diary may be gone: then nothing of it is written any more.
 */
export const shareBackup = async (
  doc: CycleDoc,
  password: string,
  title: string,
  isThere: () => boolean,
): Promise<'shared' | 'failed'> => {
  try {
    if (!(await files.canShare())) return 'failed';
    const text = await createBackup(doc, password, randomBytes);
    // No phone would read it again, and the copy before it is still good.
    if (text.length > MAX_FILE_CHARS) return 'failed';
    await clearBackupCopies();
    if (!isThere()) return 'failed';
    const name = `quvera-private-backup-${localDateString()}.json`;
    const address = await files.writeToCache(BACKUP_FOLDER, name, text);
    await files.share({ address, mimeType: 'application/json', title });
    return 'shared';
  } catch {
    return 'failed';
  }
};

export const pickBackupFile = async (): Promise<BackupPickResult> => {
  try {
    const file = await files.chooseText(MAX_FILE_CHARS);
    if (!file) return { status: 'cancelled' };
    return file.text.length > MAX_FILE_CHARS ? { status: 'unreadable' } : { status: 'picked', ...file };
  } catch {
    return { status: 'unreadable' };
  }
};
