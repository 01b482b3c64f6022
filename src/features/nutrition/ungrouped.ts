/** A typed number without the comma between its thousands. Any other comma may stand for a point: 1,000 but 12,5. */
export const ungrouped = (text: string) => text.replace(/^(\s*[1-9]\d{0,2}),(?=\d{3}(?!\d))/, '$1');
