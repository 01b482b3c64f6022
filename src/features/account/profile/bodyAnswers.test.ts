import { type BodyTexts, type BodyUnits, bodyTexts, readBodyTexts } from './bodyAnswers';
import { maskDmy, splitDmy } from './typedBirthDate';

const METRIC: BodyUnits = { heightUnit: 'cm', weightUnit: 'kg' };
const IMPERIAL: BodyUnits = { heightUnit: 'ft', weightUnit: 'lb' };
const STORED = { dateOfBirth: '2000-05-17T00:00:00.000Z', heightCm: 175, weightKg: 70 };

const NO_FORM = 'Enter your date of birth as DD/MM/YYYY.';
const HEIGHT = 'Enter a height between 90 and 250 cm.';
const WEIGHT = 'Enter a weight between 20 and 300 kg.';

test('the answers are shown in the member’s units', () => {
  expect(bodyTexts(STORED, METRIC)).toEqual({
    birthDate: '17/05/2000',
    height: '175',
    inches: '',
    weight: '70',
  });
  expect(bodyTexts(STORED, IMPERIAL)).toEqual({
    birthDate: '17/05/2000',
    height: '5',
    inches: '9',
    weight: '154.3',
  });
  expect(Object.values(bodyTexts({}, IMPERIAL)).join('')).toBe('');
});

/* biome-ignore format: read it as a table */
test.each<[string, BodyUnits, Partial<BodyTexts>, object | string]>([
  ['nothing new',               METRIC,   {},                          {}],
  ['nothing new',               IMPERIAL, {},                          {}],
  ['all fields emptied',        IMPERIAL, { birthDate: ' ', height: '', inches: '', weight: '' }, {}],
  ['another day',               METRIC,   { birthDate: '01/12/1999' }, { dateOfBirth: '1999-12-01' }],
  ['half a date',               METRIC,   { birthDate: '17/05/20' },   NO_FORM],
  ['a day that never was',      METRIC,   { birthDate: '31/02/2000' }, "That date doesn't exist."],
  ['a day to come',             METRIC,   { birthDate: '16/06/2025' }, "Date of birth can't be in the future."],
  ['a year too long ago',       METRIC,   { birthDate: '31/12/1904' }, 'Enter a valid year.'],
  ['a comma for the point',     METRIC,   { height: '172,5' },         { heightCm: 172.5 }],
  ['one inch more',             IMPERIAL, { inches: '10' },            { heightCm: 177.8 }],
  ['feet alone',                IMPERIAL, { height: '6', inches: '' }, { heightCm: 182.9 }],
  ['the tallest',               METRIC,   { height: '250' },           { heightCm: 250 }],
  ['a height without a number', METRIC,   { height: 'tall' },          HEIGHT],
  ['centimetres for feet',      IMPERIAL, { height: '175' },           HEIGHT],
  ['pounds',                    IMPERIAL, { weight: '150' },           { weightKg: 68.04 }],
  ['the heaviest',              METRIC,   { weight: '300' },           { weightKg: 300 }],
  ['too light',                 METRIC,   { weight: '19.9' },          WEIGHT],
  ['too light',                 IMPERIAL, { weight: '44' },            WEIGHT],
])('%s, %j: %j gives %j', (_, units, typed, expected) => {
  const filled = bodyTexts(STORED, units);
  const reading = readBodyTexts({ ...filled, ...typed }, filled, units, new Date('2025-06-15T12:00'));
  expect(reading).toEqual(typeof expected === 'string' ? { error: expected } : { answers: expected });
});

test('the slashes of a birth date come by themselves', () => {
  const shown: string[] = [];
  for (const digit of '170520009') shown.push(maskDmy(`${shown.at(-1) ?? ''}${digit}`));
  expect(shown).toEqual([
    '1',
    '17',
    '17/0',
    '17/05',
    '17/05/2',
    '17/05/20',
    '17/05/200',
    '17/05/2000',
    '17/05/2000',
  ]);
  expect(maskDmy('born 17-05-2000')).toBe('17/05/2000');
  expect(maskDmy('1/05/2000')).toBe('1/05/2000');
  expect(splitDmy(' 17/05/2000 ')).toEqual({ day: '17', month: '05', year: '2000' });
  expect(splitDmy('7/5/2000')).toBeNull();
});
