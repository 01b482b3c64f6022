import { files } from '../../../../platform/files';

export const EXPORT_FOLDER = 'data-export';

/** All that is known of a member, in plain files: it must not outlast their time on this phone. */
export const clearExportCopies = () => files.deleteFromCache(EXPORT_FOLDER);
