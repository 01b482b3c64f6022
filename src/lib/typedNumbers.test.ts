import { readDecimal, readGrouped, readGroupedWhole, readNumber, readWhole } from './typedNumbers';

/* biome-ignore format: read it as a table */
test.each<[string, number | null, number, number | undefined, number, number]>([
  // typed   decimal  whole  number     grouped     grouped whole
  ['12.5',   12.5,    12,    12.5,      12.5,       12],
  ['12,5',   12.5,    12,    12.5,      12.5,       12],
  ['1,000',  1,       1,     1,         1000,       1000],
  ['0,125',  0.125,   0,     0.125,     0.125,      0],
  ['12 kg',  12,      12,    undefined, Number.NaN, 12],
  [' 7 ',    7,       7,     7,         7,          7],
  ['',       null,    0,     undefined, 0,          0],
  ['some',   null,    0,     undefined, Number.NaN, 0],
])('"%s"', (typed, decimal, whole, number, grouped, groupedWhole) => {
  expect([
    readDecimal(typed), readWhole(typed), readNumber(typed), readGrouped(typed), readGroupedWhole(typed),
  ]).toEqual([decimal, whole, number, grouped, groupedWhole]);
});
