import { addDays } from '../../../../src/lib/dates/calendarDates';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { isLighterWeek } from '../../../training/plan/planWeek';
import { AFTER_BREAK } from '../../../training/plan/rationale';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { dayInWords } from '../time/dayInWords';

const A_WEEK = 7;

const WHAT_IT_IS = say`An easier week has fewer sets and lighter weights, so that your body catches up.`;
const WHEN_ELSE = say`Take one yourself after six to eight hard weeks, or when your lifts fall and you feel worn out for days: half the sets, and lighter weights.`;

const asksForOwn = createPhraseMatcher({
  english: 'my, mine, i get, plan, program, programme, this week, next week, the app',
  hindi: 'mera, mere, meri, mujhe, is hafte',
});

/** What it is, or when the member's own program has its next easier week. */
export const easierWeek: AnswerHandler = (asker) => {
  const next = asksForOwn(asker.question) ? nextOfPlan(asker) : undefined;
  if (!next?.week || next.week.finished) return joinSayings(WHAT_IT_IS, WHEN_ELSE);
  const { program, course, week } = next;
  const coming = program.weeks.find((step) => isLighterWeek(step) && step.from >= week.weekNumber);
  const name = fact('program', 'Your program', program.name);
  const present = fact('program_week', 'Where you are', `week ${week.weekNumber} of ${week.totalWeeks}`);
  if (trainingOfAsker(asker).isEasedAfterBreak(program)) return plainSaying(AFTER_BREAK);
  if (!coming) {
    return joinSayings(
      say`None is planned: ${name} has no easier week ahead, and you are in ${present}.`,
      WHAT_IT_IS,
      WHEN_ELSE,
    );
  }
  if (coming.from === week.weekNumber) return joinSayings(say`It is now: you are in ${present}.`, WHAT_IT_IS);
  const begins = addDays(course.weekBegan, (coming.from - week.weekNumber) * A_WEEK);
  const number = fact('easier_week', 'Next easier week', `week ${coming.from}`);
  return joinSayings(
    say`Your next one is ${number}, which begins ${fact('easier_week_from', 'It begins', dayInWords(asker, begins))}. You are in ${present}.`,
    WHAT_IT_IS,
  );
};
