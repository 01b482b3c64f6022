import { downloadExportBytes } from '../../../../api/account/dataExports';
import { translate } from '../../../../i18n/translate';
import { files } from '../../../../platform/files';
import { clearExportCopies, EXPORT_FOLDER } from './exportCopies';

/**
 * Hands the archive to whichever app the member chooses, unless they have turned to something else meanwhile. Gives false
 * where the phone has no way to do so.
 */
export const downloadDataExport = async (
  exportId: string,
  fileName: string,
  isAwaited: () => boolean,
): Promise<boolean> => {
  const bytes = await downloadExportBytes(exportId);
  if (!isAwaited()) return true;
  await clearExportCopies();
  const address = await files.writeToCache(EXPORT_FOLDER, fileName, bytes);
  if (!(await files.canShare())) return false;
  await files.share({
    address,
    mimeType: 'application/zip',
    title: translate('ui.lib.downloadExport.dialogTitle'),
  });
  return true;
};
