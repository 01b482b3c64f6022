import type { translate as Translate } from '../../../../i18n/translate';
import { files } from '../../../../platform/files';
import { printHtml } from '../../../../platform/print';
import { showNotice } from '../../../../ui/dialogs/showNotice';

export const exportPdf = async (html: string, translate: typeof Translate) => {
  const address = await printHtml(html);
  if (address === null) return;
  if (await files.canShare()) {
    const title = translate('ui.timeline.timelineReport.title');
    return files.share({ address, mimeType: 'application/pdf', title });
  }
  showNotice(
    translate('ui.timeline.timelineReport.pdfSavedTitle'),
    translate('ui.timeline.timelineReport.pdfSavedBody', { uri: address }),
  );
};
