import { files } from '../../../platform/files';

export const BACKUP_FOLDER = 'private-backup';

/** The copy that was made for sharing has done its work; what can't be deleted is sealed. */
export const clearBackupCopies = () => files.deleteFromCache(BACKUP_FOLDER).catch(() => undefined);
