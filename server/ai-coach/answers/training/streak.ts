import { addDays } from '../../../../src/lib/dates/calendarDates';
import { progressStreaks } from '../../../progress/figures/progressStreaks';
import { formatCount } from '../../../progress/insights/insight';
import { plannedRest } from '../../../training/plan/plannedDays';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, say } from '../../say';
import { dayInWords } from '../time/dayInWords';

const asksWhyBroken = createPhraseMatcher({
  english: 'break, broke, broken, reset, lost, gone, zero, why',
  hindi: 'toot, tooti, tut, kyu, kyun',
});

/** The latest day on which a workout was due and nothing is known, before the present streak began. */
const brokenOn = (asker: Asker, dates: string[]) => {
  const restsOn = plannedRest(asker);
  const trained = new Set(dates);
  const [first = ''] = dates;
  let date = addDays(asker.today(asker.member()), -1);
  while (date > first && (trained.has(date) || restsOn(date))) date = addDays(date, -1);
  return date > first ? date : undefined;
};

const asksToKeep = createPhraseMatcher({
  english: 'keep, save, travel, travelling, trip, survive',
  hindi: 'bachau, bachani, bacha',
});
const asksToFreeze = createPhraseMatcher({ english: 'freeze, pause, hold, protect, shield', hindi: 'rok' });
const asksIfImportant = createPhraseMatcher({ english: 'important, matter, worth', hindi: 'zaruri, jaruri' });

export const streak: AnswerHandler = (asker) => {
  const { currentStreak, longestStreak, activeDates } = progressStreaks(asker).categories.find(
    ({ category }) => category === 'training',
  )!;
  const asksWhy = asksWhyBroken(asker.question);
  const broken = asksWhy && brokenOn(asker, activeDates);
  const latest = activeDates.at(-1);
  return joinSayings(
    asksToFreeze(asker.question) &&
      say`It can't be frozen, but a short workout, a run or a ride on a planned day keeps it.`,
    asksWhy && currentStreak > 0 && say`It isn't broken.`,
    currentStreak
      ? say`Your training streak is ${fact('streak', 'Training streak', formatCount(currentStreak, 'day'))}.`
      : say`You have no training streak at the moment: it begins with your next workout.`,
    longestStreak > currentStreak &&
      say`Your longest was ${fact('longest_streak', 'Longest streak', formatCount(longestStreak, 'day'))}.`,
    !!broken &&
      say`It last broke ${fact('streak_broken', 'It last broke', dayInWords(asker, broken))}: a workout was planned then, and I know of none.`,
    !!broken &&
      !!latest &&
      say`The latest that I know of was ${fact('day', 'Latest workout', dayInWords(asker, latest))}.`,
    asksToKeep(asker.question) && say`On the other days a short workout, a run or a ride keeps it.`,
    asksIfImportant(asker.question) && say`It only shows how regular you are: you lose nothing with it.`,
    say`The days of rest in your plan don't break it.`,
  );
};
