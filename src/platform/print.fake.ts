import type { PrintHtml } from './print';

/** Every page that was printed, the latest last. */
export const printedPages: string[] = [];

export const printHtml: PrintHtml = async (html) => {
  printedPages.push(html);
  return `file:///cache/print-${printedPages.length}.pdf`;
};

export const resetPrint = () => {
  printedPages.length = 0;
};
