import { workoutById } from '../../../content/programCatalogue';
import { memberCalendar } from '../../../frame/memberCalendar';
import { coachOfPlan } from '../../../training/plan/planCoach';
import { reasonsFor } from '../../../training/plan/reasonsFor';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { dayInWords } from '../time/dayInWords';
import { NO_PLAN } from './plan';

const isAboutChange = createPhraseMatcher({
  english: 'change, changed, different, new plan, switched, replaced, other',
  hindi: 'badla, badal, badli',
});

const asksWho = createPhraseMatcher({
  english: 'who made, who makes, who wrote, who built',
  hindi: 'kisne, kis ne',
});

/** The workouts in which the member's coach has changed something. */
const changedByCoach = ({ db, member }: Asker) => {
  const changes = db.coachChanges.list({ memberId: member().id });
  const names = changes.flatMap(({ workoutExerciseId }) => {
    const [workoutId = ''] = workoutExerciseId.split('.');
    return workoutById.get(workoutId)?.workout.name ?? [];
  });
  return [...new Set(names)].join(', ');
};

/** Since when they have it, who has changed it, and what speaks for it. */
export const whyThisPlan: AnswerHandler = (asker) => {
  const { db, member, question } = asker;
  const plan = db.plans.find({ memberId: member().id, status: 'generated' });
  const reasons = plan && reasonsFor(asker, plan)?.replace('\n\n', ' ');
  if (!reasons) return NO_PLAN;
  const { coach } = coachOfPlan(db, member().id);
  const changed = changedByCoach(asker);
  const since = dayInWords(asker, memberCalendar(member()).dateAt(plan.createdAt));
  return joinSayings(
    asksWho(question) &&
      (coach
        ? say`Your coach manages it.`
        : say`The app put it together by fixed rules, from what you told it about yourself; no trainer wrote it for you alone.`),
    !!coach &&
      !!changed &&
      say`${fact('coach', 'Your coach', coach.fullName)} changed something in ${fact('changed_workouts', 'Changed workouts', changed)}. You see it marked in the workout.`,
    isAboutChange(question) &&
      !changed &&
      say`Nobody has changed your plan since it began ${fact('plan_since', 'Your plan began', since)}. Only its weeks get harder or easier.`,
    say`${plainSaying(changed ? 'Why you have this plan:' : 'You have it for these reasons.')} ${fact('rationale', 'Why this plan', reasons)}`,
  );
};
