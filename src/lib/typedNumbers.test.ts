import { readDecimal, readGrouped, readNumber, readWhole } from './typedNumbers';

/* biome-ignore format: read it as a table */
test.each<[string, number | null, number, number | undefined, number]>([
  // typed      decimal  whole    number     grouped
  ['12.5',      12.5,    12,      12.5,      12.5],
  ['12,5',      12.5,    12,      12.5,      12.5],
  ['1,25',      1.25,    1,       1.25,      1.25],
  ['1,000',     1,       1000,    1,         1000],
  ['8,200.5',   8.2,     8200,    undefined, 8200.5],
  ['1,25,000',  1.25,    125_000, undefined, 125_000],
  ['2,500,000', 2.5,     2.5e6,   undefined, 2.5e6],
  ['0,125',     0.125,   0,       0.125,     0.125],
  ['12 kg',     12,      12,      undefined, Number.NaN],
  [' 7 ',       7,       7,       7,         7],
  ['',          null,    0,       undefined, 0],
  ['some',      null,    0,       undefined, Number.NaN],
])('"%s"', (typed, decimal, whole, number, grouped) => {
  expect([readDecimal(typed), readWhole(typed), readNumber(typed), readGrouped(typed)]).toEqual([
    decimal, whole, number, grouped,
  ]);
});
