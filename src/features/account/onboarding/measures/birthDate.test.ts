import { ageFromDob, formatDob, toDobString, validateDobParts } from './birthDate';

const local = (text: string) => new Date(`${text}T12:00`);

test.each([
  ['2007-06-15', '2025-06-14', 17],
  ['2007-06-15', '2025-06-15', 18],
  ['2007-12-01', '2025-06-15', 17],
  ['2026-01-01', '2025-06-15', -1],
  ['15-06-2007', '2025-06-15', null],
])('someone born on %s is on %s %s years old', (dob, today, age) =>
  expect(ageFromDob(dob, local(today))).toBe(age),
);

const NO_FORM = 'Enter day, month and a 4-digit year';
const NO_DATE = "That date doesn't exist";
const FUTURE = "Date of birth can't be in the future";
const TOO_OLD = 'Enter a valid year';

test.each([
  ['29', '2', '2024', null],
  ['07', '3', '1990', null],
  ['29', '02', '2023', NO_DATE],
  ['31', '4', '1990', NO_DATE],
  ['0', '5', '1990', NO_DATE],
  ['5', '13', '1990', NO_DATE],
  ['1', '1', '0050', NO_DATE],
  ['', '5', '1990', NO_FORM],
  ['1', '5', '990', NO_FORM],
  ['15', '6', '2025', null],
  ['16', '6', '2025', FUTURE],
  ['1', '1', '1905', null],
  ['31', '12', '1904', TOO_OLD],
])('%s/%s/%s typed in June 2025: %s', (day, month, year, fault) =>
  expect(validateDobParts(day, month, year, new Date('2025-06-15T00:00Z'))).toBe(fault),
);

test('a date is stored with two digits and read without the leading zero', () => {
  expect(toDobString('7', '3', '1990')).toBe('1990-03-07');
  expect(toDobString('07', '03', '1990')).toBe('1990-03-07');
  expect(formatDob('1990-03-07')).toBe('7 Mar 1990');
  expect(formatDob('7 March')).toBe('');
});
