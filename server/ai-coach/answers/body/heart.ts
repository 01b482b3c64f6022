import { addDays } from '../../../../src/lib/dates/calendarDates';
import { mayUseHealth } from '../../../health/healthConsent';
import { latestWith } from '../../../health/sources';
import { readingsOf } from '../../../progress/healthspan/readings';
import type { AnswerHandler, Asker } from '../../asker';
import { CONCERNS } from '../../care';
import { createPhraseMatcher } from '../../question';
import { type Fact, fact, joinSayings, plainSaying, say } from '../../say';
import { dangersRead } from '../../understanding/limits';
import { asksOverTime } from '../time/askedOf';
import { dayInWords } from '../time/dayInWords';
import { tellOverTime } from '../time/tellOverTime';
import { BODY_FIGURES } from './bodyFigures';
import { ownFigure, WITHDRAWN } from './ownFigure';

const DAYS = 30;
/** From there on it is high, by what doctors agree on. */
const HIGH_PRESSURE = { systolic: 140, diastolic: 90 };

const NAMES = {
  pressure: createPhraseMatcher({ english: 'bp, blood pressure' }),
  vo2max: BODY_FIGURES.vo2max.isNamed,
  hrv: BODY_FIGURES.hrv.isNamed,
  pulse: BODY_FIGURES.pulse.isNamed,
};
type Figure = keyof typeof NAMES;

/** What was measured last. */
const latestFigures = (asker: Asker) => {
  const { db, member, today, isPregnant } = asker;
  const date = today(member());
  const since = addDays(date, -DAYS);
  const sources = db.daySources(member().id, since, date);
  const pulse = latestWith(sources, 'restingHeartRate');
  const hrv = latestWith(sources, 'hrvMs');
  const [pressure] = readingsOf(db, member(), 'blood_pressure');
  const [vo2max] = readingsOf(db, member(), 'vo2max');
  const onDay = (label: string, value: string, day: string) =>
    fact('heart', label, `${value} ${dayInWords(asker, day)}`);
  const facts: Record<Figure, Fact | undefined> = {
    pressure:
      pressure && onDay('Blood pressure', `${pressure.systolic}/${pressure.diastolic}`, pressure.date),
    vo2max: vo2max && onDay('VO₂ max', `${vo2max.vo2max}`, vo2max.date),
    hrv: hrv && onDay('HRV', `${Math.round(hrv.hrvMs)} ms`, hrv.date),
    pulse: pulse && onDay('Resting heart rate', `${pulse.restingHeartRate}`, pulse.date),
  };
  const [systolic, diastolic] = [pressure?.systolic ?? 0, pressure?.diastolic ?? 0];
  const isHigh = systolic >= HIGH_PRESSURE.systolic || diastolic >= HIGH_PRESSURE.diastolic;
  // One of months ago is no emergency of today: after that, the coach advises on nothing else.
  const isRecent = !!pressure && pressure.date >= since;
  const { dangers } = dangersRead(`bp ${systolic}/${diastolic}`, isPregnant ? 'im pregnant' : '');
  return { facts, isHigh, cantWait: isRecent && dangers.includes('danger/doctorToday') };
};

const IF_HIGH = say`That is high: please show it to your doctor before you train hard.`;
const IF_WORRIED = say`What is usual differs from one person to the next, so watch how it changes over weeks. If it worries you, ask a doctor.`;

const asksIfNormal = createPhraseMatcher({
  english: 'wrong, normal, bad, worry, worried, too high, too low, high, ok, okay, something, why',
  hindi: 'theek, thik, zyada, jyada, kyu, kyun',
});
const PULSE_VARIES = say`Some beats more on a day are normal: a short night, heat, coffee, stress or a cold raise it. If it stays ten above your usual for a week, see a doctor.`;

/** The figures in question, or all. */
export const heartFigures: AnswerHandler = (asker) => {
  if (!mayUseHealth(asker.db, asker.member().id)) return WITHDRAWN;
  const other = (['oxygen', 'stress'] as const).find((name) => BODY_FIGURES[name].isNamed(asker.question));
  if (other) return tellOverTime(asker, BODY_FIGURES[other].of(asker));
  const { facts, isHigh, cantWait } = latestFigures(asker);
  const all = Object.keys(NAMES) as Figure[];
  const asked = all.filter((figure) => NAMES[figure](asker.question));
  const [first] = asked;
  const ifWorried = first === 'pulse' && asksIfNormal(asker.question) ? PULSE_VARIES : IF_WORRIED;
  if (first && first !== 'pressure' && asksOverTime(asker)) {
    return joinSayings(ownFigure(first)(asker), facts[first] && ifWorried);
  }
  const shown = (asked.length ? asked : all).filter((figure) => facts[figure]);
  if (!shown.length) {
    return say`I have no such figure of the past days. Connect a watch or a band under Recovery, or log it there.`;
  }
  const ifUnusual = cantWait ? CONCERNS['danger/doctorToday'] : isHigh && IF_HIGH;
  return joinSayings(
    ...shown.map((figure) => say`${plainSaying(facts[figure]!.label)}: ${facts[figure]!}.`),
    (shown.includes('pressure') && ifUnusual) || ifWorried,
  );
};
