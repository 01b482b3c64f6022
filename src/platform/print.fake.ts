import type { PrintHtml } from './print';

/** Every page that was printed, the latest last. */
export const printedPages: string[] = [];

let failure: Error | null = null;

export const printHtml: PrintHtml = async (html) => {
  if (failure) throw failure;
  printedPages.push(html);
  return `file:///cache/print-${printedPages.length}.pdf`;
};

export const failPrinting = () => {
  failure = new Error('No printer service');
};

export const resetPrint = () => {
  printedPages.length = 0;
  failure = null;
};
