/** What somebody wrote, without the blanks around it; null for anything else. */
export const textOf = (value: unknown): string | null => (typeof value === 'string' && value.trim()) || null;
