import { addDays } from '../../../../src/lib/dates/calendarDates';
import { outingsOf } from '../../../activity/outingsOf';
import { type AnswerHandler, unitsOf } from '../../asker';
import { fact, joinSayings, plainSaying, say } from '../../say';

/** How long the longest run should be three weeks before, by the length of the race in kilometres. */
const RACES: [isNamed: RegExp, race: string, longest: number, inWords: string][] = [
  [/\bhalf|\b21|\bhm\b/i, 'a half marathon', 16, 'sixteen'],
  [/\b10 ?k|\bten k/i, 'ten kilometres', 8, 'eight'],
  [/\b5 ?k|\bfive k/i, 'five kilometres', 4, 'four'],
  [/\bmarathon|\b42|\btmm\b|\bfull\b/i, 'a full marathon', 30, 'thirty'],
];
const SIX_WEEKS = 42;

/** Whether somebody's runs are long enough for the race that they name. */
export const raceReady: AnswerHandler = (asker) => {
  const { member, question, today } = asker;
  const [, race, longest, inWords] = RACES.find(([isNamed]) => isNamed.test(question.text)) ?? RACES[0]!;
  const runs = outingsOf(asker, 'run').filter(
    ({ startedOn }) => startedOn >= addDays(today(member()), -SIX_WEEKS),
  );
  const rule = say`For ${plainSaying(race)} you are on track if you run three times a week and manage ${plainSaying(inWords)} kilometres in one go, slowly, three weeks before.`;
  if (!runs.length) {
    return joinSayings(say`I know of no run of yours from the past weeks, so I can't tell for sure.`, rule);
  }
  const most = Math.max(...runs.map(({ distanceMeters }) => distanceMeters));
  const own = fact('outing', 'Longest run of the past weeks', unitsOf(asker).distanceText(most));
  return joinSayings(
    most >= longest * 1000
      ? say`Yes: your longest run of the past weeks was ${own}, and that is enough.`
      : say`Not yet: your longest run of the past weeks was ${own}. Make it a little longer each week.`,
    rule,
  );
};
