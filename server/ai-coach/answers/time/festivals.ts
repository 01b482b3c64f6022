const eachYear = (monthAndDay: string) =>
  Array.from({ length: 100 }, (_, year) => `${2000 + year}-${monthAndDay}`);

/** Where the calendar moves them, the day that most of India keeps. */
export const FESTIVALS: Record<string, string[]> = {
  Diwali: ['2024-10-31', '2025-10-20', '2026-11-08', '2027-10-29', '2028-10-17', '2029-11-05', '2030-10-26'],
  Holi: ['2025-03-14', '2026-03-04', '2027-03-22', '2028-03-11', '2029-03-01', '2030-03-20'],
  Dussehra: [
    '2024-10-12',
    '2025-10-02',
    '2026-10-20',
    '2027-10-09',
    '2028-09-27',
    '2029-10-16',
    '2030-10-06',
  ],
  Eid: ['2025-03-31', '2026-03-21', '2027-03-10', '2028-02-27', '2029-02-15', '2030-02-05'],
  'Christmas Eve': eachYear('12-24'),
  Christmas: eachYear('12-25'),
  'New Year': eachYear('01-01'),
  'Independence Day': eachYear('08-15'),
  'Republic Day': eachYear('01-26'),
};
