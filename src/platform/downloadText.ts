/** What a phone hands to another app, a browser saves among the member's downloads. */
export const downloadText = (name: string, text: string, mimeType: string) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([text], { type: mimeType }));
  link.download = name;
  link.click();
  // The browser reads the file after this turn.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};
