/** What stays in the field: only what was sent leaves it. */
export const leftAfterSending = (typed: string, sent: string) =>
  typed.startsWith(sent) ? typed.slice(sent.length).trimStart() : typed;
