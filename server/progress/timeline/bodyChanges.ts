import type { MeasurementField } from '../../../src/api/progress/measurements';
import type { ProgressionPoint } from '../../../src/api/progress/timeline';
import { capitalized } from '../../../src/lib/capitalized';
import type { Measures } from '../../../src/lib/measures/measures';
import { roundToHundredths } from '../../../src/lib/roundToHundredths';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { englishDate } from '../../frame/englishDate';
import type { JourneyEvent } from './journeyEvent';

type Part = Exclude<MeasurementField, 'weightKg' | 'bodyFatPercent'>;

export type WeighIn = { date: string; at: string; weightKg: number; source: string };
export type Taped = { date: string; at: string } & { [Field in Part]?: number };

const KG_WORTH_TELLING = 1;
const CM_WORTH_TELLING = 2;

const PARTS: Record<Part, string> = {
  neckCm: 'neck',
  shouldersCm: 'shoulders',
  chestCm: 'chest',
  upperBackCm: 'upper back',
  bicepLeftCm: 'left upper arm',
  bicepRightCm: 'right upper arm',
  forearmLeftCm: 'left forearm',
  forearmRightCm: 'right forearm',
  waistCm: 'waist',
  hipsCm: 'hips',
  thighLeftCm: 'left thigh',
  thighRightCm: 'right thigh',
  calfLeftCm: 'left calf',
  calfRightCm: 'right calf',
};

const centimetres = (cm: number) => `${cm} cm`;

/** "1.4 kg less than on 3 March 2026". */
const compared = (now: number, before: number, text: (amount: number) => string, on: string) =>
  `${text(roundToHundredths(Math.abs(now - before)))} ${now < before ? 'less' : 'more'} than on ${englishDate(on)}`;

/**
 * Each weigh-in that is a kilogram or more away from the one told of last. They come oldest first, one a day. To have lost weight
 * is no achievement for whoever then weighed less than `leastKg`.
 */
export const weightChanges = (
  weighIns: readonly WeighIn[],
  { weightText }: Pick<Measures, 'weightText'>,
  leastKg = 0,
) => {
  let first: ProgressionPoint | undefined;
  let told: (ProgressionPoint & { on: string }) | undefined;
  return weighIns.flatMap(({ date, at, weightKg, source }): JourneyEvent[] => {
    const current = { value: weightKg, at };
    const before = told;
    if (!first || !before) {
      first = current;
      told = { ...current, on: date };
      return [];
    }
    if (roundToHundredths(Math.abs(weightKg - before.value)) < KG_WORTH_TELLING) return [];
    told = { ...current, on: date };
    if (weightKg < before.value && weightKg < leastKg) return [];
    return [
      {
        id: `weight:${date}`,
        category: 'body',
        type: 'weight',
        title: `Weight: ${weightText(weightKg)}`,
        detail: `${compared(weightKg, before.value, weightText, before.on)}.`,
        occurredAt: at,
        evidence: 'measured',
        source,
        progression: {
          unit: 'kg',
          first,
          previous: before.at === first.at ? null : { value: before.value, at: before.at },
          current,
          percentChange: roundToTenths((weightKg / before.value - 1) * 100) || null,
        },
        date,
        series: 'weight',
      },
    ];
  });
};

/**
 * The same for each part of the body and two centimetres. What has changed on one day is one event. Without `mayLose`, to have
 * become thinner is none.
 */
export const tapeChanges = (tapings: readonly Taped[], mayLose = true) => {
  const told = new Map<Part, { cm: number; on: string }>();
  return tapings.flatMap((taped): JourneyEvent[] => {
    const { date, at } = taped;
    const changes = (Object.keys(PARTS) as Part[]).flatMap((part) => {
      const cm = taped[part];
      const before = told.get(part);
      if (cm === undefined) return [];
      if (before && roundToHundredths(Math.abs(cm - before.cm)) < CM_WORTH_TELLING) return [];
      told.set(part, { cm, on: date });
      if (!before || (cm < before.cm && !mayLose)) return [];
      return [{ name: PARTS[part], cm, change: compared(cm, before.cm, centimetres, before.on) }];
    });
    const [only, ...others] = changes;
    if (!only) return [];
    return [
      {
        id: `tape:${date}`,
        category: 'body',
        type: 'measurement',
        title: others.length
          ? `${changes.length} measurements have changed`
          : `${capitalized(only.name)}: ${only.cm} cm`,
        detail: others.length
          ? changes.map(({ name, cm, change }) => `${capitalized(name)} ${cm} cm, ${change}.`).join(' ')
          : `${only.change}.`,
        occurredAt: at,
        evidence: 'measured',
        source: 'Tape measure',
        date,
        series: `tape:${date}`,
      },
    ];
  });
};
