/** YYYY-MM-DD, also with a time after it, as a member types it; empty for anything else. */
export const isoToDmy = (stored: string | null | undefined) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(stored ?? '') ?? [];
  return year ? `${day}/${month}/${year}` : '';
};

/** Sets the slashes as the digits are typed. */
export const maskDmy = (typed: string) => {
  const digits = typed.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
};

export const splitDmy = (typed: string) => {
  const [, day, month, year] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(typed.trim()) ?? [];
  return day && month && year ? { day, month, year } : null;
};
