import type { FileContent } from './files';

/** What a phone hands to another app, a browser saves among the member's downloads. */
export const downloadFile = (name: string, content: FileContent, mimeType: string) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([content], { type: mimeType }));
  link.download = name;
  link.click();
  // The browser reads the file after this turn.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};
