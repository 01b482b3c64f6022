import { forTheirDoctor } from './answers/food/namedFood';
import type { AnswerHandler, Asker } from './asker';
import { FOR_HEALTHY_ADULTS } from './care';
import { ASKING_NOTHING } from './known';
import { saidOfThem } from './saidOfThem';
import { joinSayings } from './say';
import type { Subject } from './subjects';

/** These tell what is or was so, and how the app works. */
const NO_ADVICE = new Set<string>([
  'about/appHelp',
  'about/profile',
  'body/bedtime',
  'body/burnt',
  'body/burntBy',
  'body/heartFigures',
  'body/lastNight',
  'body/linkedFigures',
  'body/measures',
  'body/medicinesToday',
  'body/ownWeight',
  'body/readiness',
  'body/readinessMeaning',
  'body/steps',
  'body/weightTrend',
  'food/eaten',
  'food/namedFood',
  'food/waterToday',
  'known/food/habits/kitchenMeasures',
  'training/bestDay',
  'training/changePlan',
  'training/howItGoes',
  'training/inMyPlan',
  'training/lastWorkout',
  'training/missed',
  'training/motivation',
  'training/personalRecords',
  'training/planWeek',
  'training/runsAndRides',
  'training/streak',
  'training/strengthProgress',
  'training/timeTrained',
  'training/timesDone',
  'training/whyThisExercise',
  'training/whyThisPlan',
  'training/workoutLength',
] satisfies Subject[]);

/** "Yes, simply do it" speaks of the app, and is heard as of the body. */
const SOUNDS_LIKE_ADVICE: Subject = 'known/app/countsOnAnotherDay';
/** Harms nobody, whatever may just have happened to them. */
export const isHarmless = (subject: Subject) =>
  NO_ADVICE.has(subject) || (/^known\/(?:app|gear|looks)\//.test(subject) && subject !== SOUNDS_LIKE_ADVICE);
/** Of how to sit, to sleep and to plan a day: what asks nothing of a body there suits a pregnancy as well. */
const isEveryday = (subject: Subject) =>
  /^known\/(?:dailyLife|mobility|recovery|terms)\//.test(subject) && ASKING_NOTHING.has(subject);
const isTalk = (subject: Subject) => /^(?:about|known\/(?:about|talk))\//.test(subject);
const isOfFood = (subject: Subject) => /^(?:known\/)?food\//.test(subject);

export const isAdvice = (subject: Subject) =>
  !isHarmless(subject) && !isTalk(subject) && !isEveryday(subject);

/** Whatever else a question is about, whoever is pregnant needs to hear of these that a doctor comes first. */
export const RISKY_IN_PREGNANCY =
  /\b(?:(?:half|soft)[- ]?boil\w*|raw (?:egg|fish|meat|milk|papaya|sprouts?)|kac+h+[aei]\w* (?:and[ae]|egg|doodh|machh?li)|papaya|papit[ae]|sushi|liver|kaleji|alcohol|beer|wine|da+ru|hookah|hot yoga|sauna|steam (?:bath|room)|jacuzzi|hot tub|scuba|diving)\b/i;

/** Their own plan is nothing new to them. All else that is worked out to train by fits the healthy body of their profile. */
const isToTrainBy = (subject: Subject) =>
  subject.startsWith('training/') && subject !== 'training/workoutToday';

/** In place of advice that depends on what somebody has, or before it. */
const firstOf = (subject: Subject, asker: Asker) => {
  if (asker.hasToldOfIllness && isToTrainBy(subject)) return FOR_HEALTHY_ADULTS;
  return isOfFood(subject) ? forTheirDoctor(asker) : undefined;
};

export const asAdvice =
  (answer: AnswerHandler): AnswerHandler =>
  (asker) => {
    const saying = answer(asker);
    return saying && { ...saying, isAdvice: true };
  };

/**
 * Every answer comes through here. What isn't listed above is advice, also what somebody adds to the coach: whoever has told of a
 * pregnancy or an illness hears first that it is for healthy adults. What it asks of a body stands with the answer (`Demand`).
 */
export const withDueCare = (subject: Subject, answer: AnswerHandler): AnswerHandler => {
  if (!isAdvice(subject)) return answer;
  return asAdvice((asker) => {
    const saying = answer(asker);
    if (!saying || saying.text.startsWith(FOR_HEALTHY_ADULTS.text)) return saying;
    const first = firstOf(subject, asker);
    const { ofThem, rest } = saidOfThem(asker, saying);
    const isWithheld = first && (first === FOR_HEALTHY_ADULTS || saying.text.startsWith('Yes'));
    return isWithheld
      ? joinSayings(first, ofThem)
      : joinSayings(first, ...(ofThem ? [ofThem, rest] : [saying]));
  });
};
