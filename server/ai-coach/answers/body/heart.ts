import { addDays } from '../../../../src/lib/dates/calendarDates';
import { mayUseHealth } from '../../../health/healthConsent';
import { latestWith } from '../../../health/sources';
import { readingsOf } from '../../../progress/healthspan/readings';
import type { Answer } from '../../asker';
import { whetherItSays } from '../../question';
import { type Fact, fact, plain, say, together } from '../../say';
import { dayInWords } from '../time/dayMeant';

const DAYS = 30;

/** What was measured last of the figures in question, or of all. */
export const heartFigures: Answer = (asker) => {
  const { db, member, today, question } = asker;
  if (!mayUseHealth(db, member().id)) {
    return say`You have taken back your consent to the use of your health data, so I don't look at that.`;
  }
  const date = today(member());
  const sources = db.daySources(member().id, addDays(date, -DAYS), date);
  const pulse = latestWith(sources, 'restingHeartRate');
  const hrv = latestWith(sources, 'hrvMs');
  const [pressure] = readingsOf(db, member(), 'blood_pressure');
  const [vo2max] = readingsOf(db, member(), 'vo2max');
  const figures: [english: string, fact: Fact | undefined][] = [
    [
      'bp, blood pressure',
      pressure &&
        fact(
          'blood_pressure',
          'Blood pressure',
          `${pressure.systolic}/${pressure.diastolic} ${dayInWords(asker, pressure.date)}`,
        ),
    ],
    ['vo2, vo', vo2max && fact('vo2max', 'VO₂ max', `${vo2max.vo2max} ${dayInWords(asker, vo2max.date)}`)],
    [
      'hrv, variability',
      hrv && fact('hrv', 'HRV', `${Math.round(hrv.hrvMs)} ms ${dayInWords(asker, hrv.date)}`),
    ],
    [
      'heart rate, pulse, heartbeat, rhr, bpm',
      pulse &&
        fact(
          'resting_pulse',
          'Resting heart rate',
          `${pulse.restingHeartRate} ${dayInWords(asker, pulse.date)}`,
        ),
    ],
  ];
  const asked = figures.filter(([english]) => whetherItSays({ english })(question));
  const known = (asked.length ? asked : figures).flatMap(([, found]) => found ?? []);
  if (!known.length) {
    return say`I have no such figure of the past days. Connect a watch or a band under Recovery, or log it there.`;
  }
  return together(
    ...known.map((each) => say`${plain(each.label)}: ${each}.`),
    say`What is usual differs from one person to the next, so watch how it changes over weeks. If it worries you, ask a doctor.`,
  );
};
