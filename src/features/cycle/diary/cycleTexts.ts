import type { TextKey, TextValues } from '../../../i18n/translate';
import { dateInWords } from '../../../lib/dates/dateInWords';
import { type CycleDayLog, type Flow, hasDetails, isPeriodDay, type Mood, type Symptom } from './cycleDoc';
import type { CycleSummary } from './cycleSummary';

type Translate = (key: TextKey, values?: TextValues) => string;

export const FLOW_LABEL: Record<Flow, TextKey> = {
  spotting: 'ui.cycle.flow.spotting',
  light: 'ui.cycle.flow.light',
  medium: 'ui.cycle.flow.medium',
  heavy: 'ui.cycle.flow.heavy',
};

export const SYMPTOM_LABEL: Record<Symptom, TextKey> = {
  cramps: 'ui.cycle.symptom.cramps',
  headache: 'ui.cycle.symptom.headache',
  bloating: 'ui.cycle.symptom.bloating',
  backPain: 'ui.cycle.symptom.backPain',
  tenderBreasts: 'ui.cycle.symptom.tenderBreasts',
  acne: 'ui.cycle.symptom.acne',
  fatigue: 'ui.cycle.symptom.fatigue',
  nausea: 'ui.cycle.symptom.nausea',
};

export const MOOD_LABEL: Record<Mood, TextKey> = {
  good: 'ui.cycle.mood.good',
  okay: 'ui.cycle.mood.okay',
  low: 'ui.cycle.mood.low',
  irritable: 'ui.cycle.mood.irritable',
  anxious: 'ui.cycle.mood.anxious',
};

export const shortDate = (date: string) => dateInWords(date, { day: 'numeric', month: 'short' }, 'en-GB');
export const longDate = (date: string) =>
  dateInWords(date, { weekday: 'long', day: 'numeric', month: 'long' }, 'en-GB');
export const monthTitle = (month: string) =>
  dateInWords(`${month}-01`, { month: 'long', year: 'numeric' }, 'en-GB');

export type CycleHeadline = { title: string; body: string | null };

/** Where the member stands, in a line or two. `skipPeriodDay` is for a place that shows the period's day itself. */
export const headline = (
  { periodDay, running, doctor, lateDays, next }: CycleSummary,
  translate: Translate,
  skipPeriodDay = false,
): CycleHeadline => {
  const nextAround = next && translate('ui.cycle.status.nextAround', { date: shortDate(next.date) });
  if (periodDay !== null && !skipPeriodDay) {
    return { title: translate('ui.cycle.status.periodDay', { day: periodDay }), body: nextAround };
  }
  if (doctor.noPeriodDays !== null && !running) {
    return {
      title: translate('ui.cycle.status.longGap', { days: doctor.noPeriodDays }),
      body: translate('ui.cycle.status.longGapBody'),
    };
  }
  if (lateDays > 0) {
    return {
      title: translate('ui.cycle.status.late', { count: lateDays }),
      body: translate('ui.cycle.status.lateBody'),
    };
  }
  if (next && nextAround) {
    const [from, to] = [shortDate(next.earliest), shortDate(next.latest)];
    return { title: nextAround, body: translate('ui.cycle.status.nextRange', { from, to }) };
  }
  return {
    title: translate('ui.cycle.status.noPrediction'),
    body: translate('ui.cycle.status.noPredictionBody'),
  };
};

export const basisNote = ({ basis }: CycleSummary, translate: Translate): string | null => {
  if (basis === 'usual') return translate('ui.cycle.status.basisUsual');
  return basis === 'oneCycle' ? translate('ui.cycle.status.basisOneCycle') : null;
};

/** All that the calendar's marks say of a day, in words. */
export const dayLabel = (
  date: string,
  log: CycleDayLog | null | undefined,
  { today, predicted }: { today: boolean; predicted: boolean },
  translate: Translate,
): string => {
  const marks: (string | false)[] = [
    longDate(date),
    today && translate('ui.cycle.calendar.today'),
    log?.flow
      ? translate(FLOW_LABEL[log.flow])
      : isPeriodDay(log) && translate('ui.cycle.calendar.legendPeriod'),
    predicted && translate('ui.cycle.calendar.predictedPeriod'),
    hasDetails(log) && translate('ui.cycle.calendar.legendDetails'),
  ];
  return marks.filter(Boolean).join(', ');
};
