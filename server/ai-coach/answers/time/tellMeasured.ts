import { diffDays } from '../../../../src/lib/dates/calendarDates';
import type { Asker } from '../../asker';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { isLeast, isMost } from './askedOf';
import {
  extremeOf,
  labelOf,
  nameOf,
  nothingIn,
  onDate,
  type Quantity,
  tellExtreme,
  timeFact,
} from './quantity';
import { daysIn, isOneDay, pastDays, sinceTheBeginning, type TimeRange } from './timeRangeNamed';

const A_MONTH = 30;

/** From the first figure of the time to its last. */
export const tellMeasured = (asker: Asker, quantity: Quantity, named: TimeRange | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const ever = quantity.between(sinceTheBeginning.first, today);
  const latest = ever.at(-1);
  const isExtreme = isMost(question) || isLeast(question);
  if (!latest) return nothingIn(asker, quantity, { first: today, last: today, called: 'so far' });
  if (isExtreme) {
    const figures = named ? quantity.between(named.first, named.last) : ever;
    if (!figures.length) return nothingIn(asker, quantity, named!);
    const extreme = extremeOf(figures, !isLeast(question));
    return joinSayings(
      tellExtreme(asker, quantity, figures, !isLeast(question)),
      extreme.value !== latest.value && say`The latest was ${onDate(asker, quantity, latest, 'Latest')}.`,
    );
  }
  const range = named ?? pastDays(today, A_MONTH, 'in the past month', 'before');
  const figures = quantity.between(range.first, range.last);
  const start = ever.findLast(({ date }) => date <= range.first) ?? ever[0]!;
  // Of a time that is over, its own last figure is meant.
  if (range.last < today || isOneDay(range)) {
    const then = figures.at(-1);
    const nearest = then ?? ever.findLast(({ date }) => date < range.first) ?? ever[0]!;
    return joinSayings(
      !then && say`You logged no ${nameOf(quantity)} ${timeFact(range)}.`,
      say`${plainSaying(quantity.did)} ${onDate(asker, quantity, nearest, 'Then')}.`,
      nearest !== latest && say`The latest is ${onDate(asker, quantity, latest, 'Latest')}.`,
    );
  }
  const from = figures[0] && diffDays(figures[0].date, range.first) < daysIn(range) / 2 ? figures[0] : start;
  if (from === latest) {
    return joinSayings(
      say`${plainSaying(quantity.did)} ${onDate(asker, quantity, latest)}.`,
      say`Measure it again now and then, and I can tell you how it changes.`,
    );
  }
  const change = quantity.text(Math.abs(latest.value - from.value));
  const changed = fact(
    quantity.kind,
    labelOf(quantity.name, 'Change'),
    `${change} ${latest.value > from.value ? 'more' : 'less'}`,
  );
  const [then, now] = [onDate(asker, quantity, from, 'Before'), onDate(asker, quantity, latest, 'Latest')];
  return joinSayings(
    !!named &&
      named.called !== sinceTheBeginning.called &&
      diffDays(ever[0]!.date, named.first) > A_MONTH &&
      say`You logged none so long ago.`,
    /[1-9]/.test(change)
      ? say`Your ${nameOf(quantity)} went from ${then} to ${now}. That is ${changed}.`
      : say`Your ${nameOf(quantity)} has hardly changed: ${now}, after ${then}.`,
    !named && ever[0] !== from && say`The first here was ${onDate(asker, quantity, ever[0]!, 'First')}.`,
  );
};
