import type { SessionFeel } from '../../../src/api/training/workoutSessions';
import { addDays } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import { meanOf } from '../../../src/lib/meanOf';
import { PROGRAMS } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import { fitParts } from '../workout/fitWorkout';
import { asFarAsKnown, hasNoneToLose, mayTrainHarder, type Trainee } from '../workout/trainee';
import { minutesOf } from '../workout/workoutParts';
import { choosePlan, goalsServed, nextProgram, trainingDaysFor } from './choosePlan';
import type { ProgramCourse } from './programCourse';
import { GENTLE_PROGRAM, maySuit } from './programLimits';

/** The full weeks that say whether a plan suits somebody. */
const WEEKS = 4;
/** Less than this part of the training time makes a week noticeably lighter. */
const LIGHTER = 0.85;
const LEVELS = ['beginner', 'intermediate', 'advanced'];

export type PlanCheck = {
  /** What to switch to; null where the plan should stay. */
  program: CatalogueProgram | null;
  /** Its first sentence stands alone on a card, and has 160 characters at most. */
  rationale: string;
};

type Checked = {
  program: CatalogueProgram;
  course: ProgramCourse;
  trainee: Trainee;
  /** What the member wanted when the plan began; null where nobody knows. */
  formerGoals: string[] | null;
  /** The member chose the plan, and not the app for them. */
  isOwnChoice: boolean;
  /** Programmes that the member has finished. */
  finished: string[];
  /** How the workout that ended at a moment was rated. */
  feelAt: (completedAt: string) => SessionFeel | null | undefined;
  /** The dates of all runs and rides. */
  outings: string[];
};

const minutesPerWeek = (program: CatalogueProgram, trainee: Trainee) => {
  const { workouts, durationWeeks } = program;
  const days = trainingDaysFor(program, trainee) ?? program.days;
  const count = days?.length ?? workouts.length / durationWeeks;
  return count * meanOf(workouts.map((workout) => minutesOf(fitParts(workout, program, trainee, 1))));
};

/** The one that serves the member best among those that are like this. */
const bestOf = ({ trainee, finished }: Checked, isWanted: (program: CatalogueProgram) => boolean) => {
  const others = PROGRAMS.filter(
    (each) => !each.workouts.length || !goalsServed(each.id, trainee).length || !isWanted(each),
  );
  return choosePlan(trainee, [...finished, ...others.map(({ id }) => id)])?.program ?? null;
};

const advice = (
  program: CatalogueProgram | null,
  found: string,
  toSwitch: string,
  toStay: string,
): PlanCheck => ({
  program,
  rationale: program ? `${found} ${program.name} ${toSwitch}: it ${program.approach}.` : `${found} ${toStay}`,
});

type Answered = Pick<Checked, 'program' | 'trainee' | 'formerGoals'>;

/** Whoever has chosen a programme that serves none of their goals knows why, for as long as they want the same. */
const wantsSomethingElse = ({ program, trainee, formerGoals }: Answered) => {
  const { goals } = trainee;
  const isSame = goals.length === formerGoals?.length && goals.every((goal) => formerGoals.includes(goal));
  const isForAll = program.id === GENTLE_PROGRAM;
  return formerGoals !== null && !isSame && !isForAll && !goalsServed(program.id, trainee).length;
};

const MAY_LOSE_WEIGHT = { isTooLight: false, weightKg: null, targetWeightKg: null };

/** It was to make the member lose weight, which would harm them by now. Whoever has lost what they wanted may go on. */
const onlyTakesWeight = ({ program, trainee }: Answered) =>
  hasNoneToLose(trainee) &&
  program.id !== GENTLE_PROGRAM &&
  !goalsServed(program.id, trainee).length &&
  goalsServed(program.id, { ...trainee, ...MAY_LOSE_WEIGHT }).length > 0;

/** What the member's present answers say against the plan; null where nothing does. It names no illness. */
export const checkAnswers = ({ trainee, ...plan }: Answered): PlanCheck | null => {
  const answered = { ...plan, trainee: asFarAsKnown(trainee) };
  const { program } = plan;
  if (maySuit(program, answered.trainee) && !wantsSomethingElse(answered) && !onlyTakesWeight(answered)) {
    return null;
  }
  return advice(
    choosePlan(trainee)?.program ?? null,
    "By your present answers, this plan isn't made for you.",
    'suits you better',
    'None of our other programs is, either: please ask a doctor or physiotherapist which movements are good for you.',
  );
};

/** Whoever skipped the questions about their health, or has recovered, would otherwise stay with the gentlest plan for weeks. */
const outgrowsGentle = ({ program, trainee, finished, isOwnChoice }: Checked): PlanCheck | null => {
  const better = choosePlan(trainee, finished)?.program;
  if (isOwnChoice || program.id !== GENTLE_PROGRAM || !better || better.id === GENTLE_PROGRAM) return null;
  return advice(
    better,
    'By your present answers, you can do more than this plan asks.',
    'suits you better',
    '',
  );
};

/** Whether the plan still suits the member: by their present answers, then by the numbers of their training. */
export const checkPlan = (checked: Checked): PlanCheck => {
  const { program, course, trainee, finished, feelAt } = checked;
  const { completedWorkouts, totalWorkouts, hasWeeks, pastWeeks } = course;

  if (course.finishedAt) {
    const next = nextProgram(trainee, finished);
    // Nobody repeats what they may no longer do.
    if (next || maySuit(program, asFarAsKnown(trainee))) {
      return advice(
        next,
        `You finished ${program.name} with ${completedWorkouts} of its ${totalWorkouts} workouts done.`,
        'can follow',
        'None of our other programs suits you better at present, so repeat the workouts you liked best.',
      );
    }
  }
  const objection = checkAnswers(checked) ?? outgrowsGentle(checked);
  if (objection) return objection;
  if (!hasWeeks) {
    const found = `You have done ${completedWorkouts} of the ${totalWorkouts} workouts of ${program.name}.`;
    return advice(null, found, '', 'They have no fixed days, so go on at your own pace.');
  }
  if (pastWeeks.length < WEEKS) {
    const found = `You have had this plan for ${pastWeeks.length} of the ${WEEKS} full weeks that a check needs.`;
    return advice(null, found, '', 'Until then, your plan stays as it is.');
  }

  if (pastWeeks.length === program.durationWeeks) {
    const found = `You have done ${completedWorkouts} of the ${totalWorkouts} workouts of ${program.name}.`;
    return advice(null, found, '', 'Its last week is still open, so your plan stays as it is.');
  }

  const planned = pastWeeks
    .slice(-WEEKS)
    .flat()
    .filter(({ kind }) => kind === 'workout');
  const done = planned.flatMap(({ doneAt }) => doneAt ?? []);
  const easy = done.filter((completedAt) => feelAt(completedAt) === 'easy').length;
  const found = `You did ${done.length} of the ${planned.length} workouts of the last ${WEEKS} weeks`;

  if (done.length * 2 < planned.length) {
    const since = addDays(course.weekBegan, -WEEKS * WEEKDAY_KEYS.length);
    const runs = checked.outings.filter((date) => date >= since && date < course.weekBegan).length;
    // Who runs instead doesn't lack the time.
    if ((done.length + runs) * 2 >= planned.length) {
      const besides = `${found}, and recorded ${runs} ${runs === 1 ? 'run or ride' : 'runs and rides'}.`;
      return advice(null, besides, '', 'So your plan stays as it is.');
    }
    const most = minutesPerWeek(program, trainee) * LIGHTER;
    return advice(
      bestOf(checked, (each) => minutesPerWeek(each, trainee) <= most),
      `${found}.`,
      'takes less of your time each week',
      'No program that serves your goals takes less time. Fewer training days may help: choose them in the workout settings.',
    );
  }
  if (done.length === planned.length && easy * 2 > done.length && mayTrainHarder(trainee)) {
    const level = LEVELS.indexOf(program.level);
    return advice(
      bestOf(checked, (each) => LEVELS.indexOf(each.level) > level),
      `${found} and rated ${easy} of them easy.`,
      'asks more of you',
      'No harder program suits you at present: take more weight, or more repetitions, where a set feels light.',
    );
  }
  return advice(null, `${found}.`, '', 'So your plan stays as it is.');
};
