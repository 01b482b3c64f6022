const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A month is YYYY-MM. */
export const shiftedMonth = (month: string, by: number): string => {
  const [year = 0, number = 1] = month.split('-').map(Number);
  const index = year * 12 + number - 1 + by;
  return `${String(Math.floor(index / 12)).padStart(4, '0')}-${twoDigits((index % 12) + 1)}`;
};

/** Its dates in weeks that begin on Sunday, the first with an empty place for each day before it. */
export const monthWeeks = (month: string): (string | null)[][] => {
  const [year = 0, number = 1] = month.split('-').map(Number);
  const blanks = new Date(Date.UTC(year, number - 1, 1)).getUTCDay();
  const length = new Date(Date.UTC(year, number, 0)).getUTCDate();
  const cells = [
    ...Array.from({ length: blanks }, () => null),
    ...Array.from({ length }, (_, index) => `${month}-${twoDigits(index + 1)}`),
  ];
  return Array.from({ length: Math.ceil(cells.length / 7) }, (_, week) =>
    cells.slice(week * 7, week * 7 + 7),
  );
};
