/** YYYY-MM-DD, also with a time after it, as a member types it; empty for anything else. */
export const isoToDmy = (stored: string | null | undefined) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(stored ?? '') ?? [];
  return year ? `${day}/${month}/${year}` : '';
};

/** Sets the slashes as the digits are typed. Where both stand, a day or month is put right: no digit may slip into its place. */
export const maskDmy = (typed: string) => {
  if (/^\d{0,2}\/\d{0,2}\/\d{1,4}$/.test(typed)) return typed;
  const digits = typed.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
};

export const splitDmy = (typed: string) => {
  const [, day, month, year] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(typed.trim()) ?? [];
  return day && month && year ? { day, month, year } : null;
};
