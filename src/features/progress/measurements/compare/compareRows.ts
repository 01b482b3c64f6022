import type { Measurement } from '../../../../api/progress/measurements';
import type { TextKey } from '../../../../i18n/translate';
import type { Measures } from '../../../../lib/measures/measures';
import { roundToTenths } from '../../../../lib/roundToTenths';
import type { ComparePair } from '../comparePair';
import type { MapView } from '../figure/mapSpots';
import { pickPart, rowMean } from '../measurementChanges';
import type { PartKey } from '../measurementParts';
import { changeArrow, trimLen } from '../measurementTexts';

export type CompareRow = {
  label: TextKey;
  /** One part, or a left and a right one. */
  keys: PartKey[];
  view: MapView | 'both';
};

/* biome-ignore format: read it as a table */
const COMPARE_ROWS: CompareRow[] = [
  { label: 'ui.lib.measurementParts.neckLabel',         keys: ['neck'],                        view: 'front' },
  { label: 'ui.lib.measurementParts.shouldersLabel',    keys: ['shoulders'],                   view: 'both' },
  { label: 'ui.lib.measurementParts.chestLabel',        keys: ['chest'],                       view: 'front' },
  { label: 'ui.lib.measurementParts.upperBackLabel',    keys: ['upperBack'],                   view: 'back' },
  { label: 'ui.lib.measurementParts.bicepsPairLabel',   keys: ['bicepLeft', 'bicepRight'],     view: 'front' },
  { label: 'ui.lib.measurementParts.forearmsPairLabel', keys: ['forearmLeft', 'forearmRight'], view: 'back' },
  { label: 'ui.lib.measurementParts.waistLabel',        keys: ['waist'],                       view: 'front' },
  { label: 'ui.lib.measurementParts.hipsLabel',         keys: ['hips'],                        view: 'both' },
  { label: 'ui.lib.measurementParts.thighsPairLabel',   keys: ['thighLeft', 'thighRight'],     view: 'front' },
  { label: 'ui.lib.measurementParts.calvesPairLabel',   keys: ['calfLeft', 'calfRight'],       view: 'both' },
];

/** 35.5 / 36, in the member's unit; a dash for what wasn't measured. */
const cell = (entry: Measurement, keys: readonly PartKey[], { len }: Measures) => {
  const lengths = keys.map((key) => pickPart(key)(entry));
  if (lengths.every((length) => length == null)) return '—';
  return lengths.map((length) => (length == null ? '—' : trimLen(len(length)))).join(' / ');
};

/** Only of sides that both entries hold: the left arm says nothing about the right one. */
const rowChange = ({ from, to }: ComparePair, keys: readonly PartKey[], { len }: Measures) => {
  const shared = keys.filter((key) => pickPart(key)(from) != null && pickPart(key)(to) != null);
  const before = rowMean(from, shared);
  const after = rowMean(to, shared);
  return before === null || after === null ? null : roundToTenths(len(after) - len(before));
};

/** What a view of the body shows of two entries. */
export const comparedRows = (pair: ComparePair, view: MapView, units: Measures) =>
  COMPARE_ROWS.filter(
    (row) =>
      (row.view === view || row.view === 'both') &&
      [pair.from, pair.to].some((entry) => rowMean(entry, row.keys) !== null),
  ).map(({ label, keys }) => ({
    label,
    from: cell(pair.from, keys, units),
    to: cell(pair.to, keys, units),
    /** Null where there is nothing to compare. */
    change: changeArrow(rowChange(pair, keys, units)),
  }));
