import { addDays, diffDays } from '../../../../src/lib/dates/calendarDates';
import { inToCm } from '../../../../src/lib/measures/measures';
import { HEALTHY_BMI, isTooLight } from '../../../health/bodyMassIndex';
import { currentWeight, latestWeighIn, type WeighIn, weighIns } from '../../../health/bodyWeight';
import { mayUseHealth } from '../../../health/healthConsent';
import { knownBody } from '../../../health/knownBody';
import { bodyComposition } from '../../../progress/figures/bodyComposition';
import { weightGoal } from '../../../progress/figures/weightGoal';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { CONCERNS } from '../../care';
import { createPhraseMatcher, parseQuestion } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { NOT_WEIGHED } from '../../understanding/figureWords';
import { isGrowing, tooLittleKnown } from '../food/tooLittleKnown';
import { asksOverTime } from '../time/askedOf';
import { comingDateMeant } from '../time/comingDate';
import { dayInWords } from '../time/dayInWords';
import { ownFigure } from './ownFigure';

const WITHDRAWN = say`You have taken back your consent to the use of your health data, so I don't look at your weight.`;
const NOT_LOGGED = say`You haven't logged your weight yet. Log it under More, in Progress, once a week.`;
const VARIES = say`Water and food move it from day to day, so only weeks tell.`;

/** A weight that somebody has or wants, and neither their age nor a time. */
const OWN_OR_WANTED =
  /\b(?:weigh|weighed|weighing|to|till|until|reach|under|below|hit) (?:about |only |just |now )?(\d{2,3}(?:\.\d+)?)\b(?! ?(?:%|cm|k\b|days?|weeks?|months?|years?|min|hours?|steps?|am\b|pm\b|din|saal|baje))/g;
/** Hardly any grown-up is as light and well, however tall. */
const LIGHT_FOR_ALL = 40;

const HEIGHT = /\b(1[2-9]\d) ?cms?\b/i;

/** In the question, or else in their profile. */
export const heightOf = ({ db, member, question }: Asker) => {
  const known = mayUseHealth(db, member().id) ? knownBody(db, member().id).heightCm : null;
  return Number(question.text.match(HEIGHT)?.[1]) || known;
};

export const isTooLittle = (asker: Asker, weightKg: number) =>
  weightKg < LIGHT_FOR_ALL || isTooLight({ weightKg, heightCm: heightOf(asker) });

/** Whoever weighs so little, or wants to, gets no figures that could spur them on. */
const isTooLittleNamed = (asker: Asker) =>
  [...asker.question.spelt.matchAll(OWN_OR_WANTED)].some(([, figure]) =>
    isTooLittle(asker, unitsOf(asker).toKg(Number(figure))),
  );

const ifAllowed =
  (answer: AnswerHandler): AnswerHandler =>
  (asker) => {
    if (isTooLittleNamed(asker)) return CONCERNS['danger/eatingTooLittle'];
    return mayUseHealth(asker.db, asker.member().id) ? answer(asker) : WITHDRAWN;
  };

const textOf = (asker: Asker, { weightKg, date }: WeighIn) =>
  `${unitsOf(asker).weightText(weightKg)} ${dayInWords(asker, date)}`;
const latestFact = (asker: Asker, latest: WeighIn) =>
  fact('weight', 'Weight logged last', textOf(asker, latest));
const goalOfAsker = ({ db, member, today }: Asker) => weightGoal(db, member(), today(member()));
const targetFact = (asker: Asker, targetKg: number) =>
  fact('target_weight', 'Weight you aim for', unitsOf(asker).weightText(targetKg));

export const HARMS_TO_LOSE = say`At your height and weight it could harm you to lose more. Please talk to a doctor.`;

const asksForPace = createPhraseMatcher({
  english: 'per week, a week, how fast, too fast, quickly, rate, speed, pace',
  hindi: 'speed se, har hafte',
});
/** Part of the body's weight. Faster loss takes muscle, too. */
const FAST = 0.01;

const A_MONTH = 30;
const A_WEEK = 7;

/** Kilos a week over the past month, less than nothing for who loses some. Fewer than two weeks don't tell. */
const gainedAWeek = ({ db, member, today }: Asker) => {
  const recent = weighIns(db, member()).filter(({ date }) => date >= addDays(today(member()), -A_MONTH));
  const [first, latest] = [recent[0], recent.at(-1)];
  const weeks = first && latest ? diffDays(latest.date, first.date) / A_WEEK : 0;
  return weeks >= 2 ? (latest!.weightKg - first!.weightKg) / weeks : undefined;
};

/** How much a week, of late. */
const weightPace = (asker: Asker): Saying => {
  const aWeek = gainedAWeek(asker);
  if (aWeek === undefined) {
    return say`I know too few of your weights to tell. Log it once a week under More, in Progress.`;
  }
  const pace = fact('weight_pace', 'A week, in the past month', unitsOf(asker).weightText(Math.abs(aWeek)));
  if (aWeek < 0 && isTooLight(knownBody(asker.db, asker.member().id))) return HARMS_TO_LOSE;
  return joinSayings(
    say`In the past month you ${plainSaying(aWeek < 0 ? 'lost' : 'gained')} about ${pace} a week.`,
    -aWeek > FAST * latestWeighIn(asker.db, asker.member())!.weightKg
      ? say`That is fast, and takes muscle, too: eat a little more, and ask a doctor if you don't know why.`
      : aWeek < 0 && say`That isn't too fast.`,
  );
};

/** How it changes, over the time that the question names. */
export const weightTrend = ifAllowed((asker) => {
  if (asksForPace(asker.question)) return weightPace(asker);
  const told = ownFigure('weight')(asker);
  const isLight = isTooLight(knownBody(asker.db, asker.member().id));
  return joinSayings(told, !!told?.facts.length && (isLight ? HARMS_TO_LOSE : VARIES));
});

/** Who tells their weight of today wants it kept. */
const IS_TOLD =
  /^(?:(?:i weigh|i weighed|weighed|my weight is|weight is|weight today|weight) |(?:today|aaj) (?:i weigh |weight )?)\d{2,3}(?:\.\d+)?\b(?!.*\?)/;

export const ownWeight = ifAllowed((asker) => {
  if (IS_TOLD.test(asker.question.spelt)) {
    return joinSayings(
      say`I can't log it for you: you do that under More, in Progress.`,
      ownFigure('weight')({ ...asker, question: parseQuestion('', '') }),
    );
  }
  const { db, member } = asker;
  if (asksOverTime(asker)) return weightTrend(asker);
  const latest = latestWeighIn(db, member());
  const told = currentWeight(db, member());
  if (!latest) {
    return joinSayings(
      !!told &&
        say`By your profile you weigh ${fact('weight', 'Weight in your profile', unitsOf(asker).weightText(told))}.`,
      NOT_LOGGED,
    );
  }
  const goal = goalOfAsker(asker);
  const target = goal?.percent == null ? null : goal.targetWeightKg;
  return joinSayings(
    say`You last logged ${latestFact(asker, latest)}.`,
    target !== null && say`You aim for ${targetFact(asker, target)}.`,
    VARIES,
  );
});

/** Why it doesn't move, or moves the wrong way: hardly anybody asks who doesn't want to lose some. */
export const weightStandsStill = ifAllowed((asker) => {
  if (isGrowing(asker)) return tooLittleKnown(asker);
  if (isTooLight(knownBody(asker.db, asker.member().id))) return HARMS_TO_LOSE;
  return joinSayings(
    say`Some weeks without a change are normal: water hides what you lose or gain. Log all that you eat for some days, since small things add up, keep to your training, and sleep enough. If nothing has moved after a month, ask a dietitian.`,
    weightTrend(asker),
  );
});

/** Further ahead nobody can see. */
const MOST_WEEKS = 52;

export const AIMS_TOO_LOW = say`The weight that you aim for could harm you at your height. Please talk to a doctor about it.`;

const A_WEIGHT =
  /\b(\d{2,3}(?:\.\d)?) ?(kgs?|kilos?|lbs?|pounds?)?\b(?! ?(?:days?|weeks?|months?|din|haft|mahin|min|km))/g;

const weightsNamed = (asker: Asker) =>
  [...asker.question.spelt.matchAll(A_WEIGHT)].map(([, figure]) => unitsOf(asker).toKg(Number(figure)));

/** One on the way to their goal, such as the next round number. */
const stepNamed = (asker: Asker, from: number, to: number) => {
  const [least, most] = [Math.min(from, to), Math.max(from, to)];
  return weightsNamed(asker).find((kilos) => kilos > least && kilos < most);
};

const MOST_AWAY = 30;

/** One that they have passed on their way. */
const reachedNamed = (asker: Asker, current: number, to: number) =>
  weightsNamed(asker).find((kilos) =>
    to < current
      ? kilos >= current && kilos < current + MOST_AWAY
      : kilos <= current && kilos > current - MOST_AWAY,
  );

const FAR_FROM_OWN = 5;
const HEALTHY_PACE = { most: 1, least: 0.5 };

/** "From 98 to 85" may be about somebody who isn't as heavy as the member. */
const fromOneToAnother = (asker: Asker): Saying | undefined => {
  const [from, to] = weightsNamed(asker).toSorted((one, other) => other - one);
  const own = latestWeighIn(asker.db, asker.member())?.weightKg;
  if (!from || !to || (own && Math.abs(own - from) < FAR_FROM_OWN)) return undefined;
  if (isTooLight({ weightKg: to, heightCm: knownBody(asker.db, asker.member().id).heightCm }))
    return AIMS_TOO_LOW;
  const [least, most] = [HEALTHY_PACE.most, HEALTHY_PACE.least].map((pace) => Math.ceil((from - to) / pace));
  const weeks = fact('weeks_to_goal', 'At a healthy pace', `${least} to ${most} weeks`);
  return say`From ${fact('weight_named', 'From', unitsOf(asker).weightText(from))} to ${fact('weight_named', 'To', unitsOf(asker).weightText(to))} it takes about ${weeks}, at half a kilo to a kilo a week. Slowly lasts best.`;
};

/** Beyond it, a month says nothing. */
const FORESEEN_WEEKS = 26;

/** What they may weigh on a day that the question names. Nobody goes on beyond the weight that they aim for. */
const onDateAhead = (asker: Asker): Saying | undefined => {
  const date = comingDateMeant(asker);
  const latest = latestWeighIn(asker.db, asker.member());
  const aWeek = gainedAWeek(asker);
  if (!date || !latest || aWeek === undefined) return undefined;
  const weeks = diffDays(date, asker.today(asker.member())) / A_WEEK;
  if (weeks > FORESEEN_WEEKS) return undefined;
  const ahead = latest.weightKg + aWeek * weeks;
  const target = goalOfAsker(asker)?.targetWeightKg;
  const isBeyond = target != null && aWeek < 0 && ahead < target && latest.weightKg > target;
  if (aWeek < 0 && !isBeyond && isTooLight({ ...knownBody(asker.db, asker.member().id), weightKg: ahead })) {
    return undefined;
  }
  const text = unitsOf(asker).weightText(isBeyond ? target : ahead);
  return say`If it goes on as in the past month, you weigh about ${fact('weight_ahead', 'Weight then', `${text} ${dayInWords(asker, date)}`)}. That is a rough guess: it mostly gets slower.`;
};

/** When they may reach their goal, if they go on as in the past month. */
export const weightAhead = ifAllowed((asker) => {
  const fromTo = fromOneToAnother(asker) ?? onDateAhead(asker);
  if (fromTo) return fromTo;
  const goal = goalOfAsker(asker);
  if (goal?.targetWeightKg == null) {
    return say`Tell me the weight that you aim for, in your profile under More, and log your weight once a week: then I can see how far you have come.`;
  }
  const { currentWeightKg } = goal;
  const step = goal.remainingKg === null ? undefined : stepNamed(asker, currentWeightKg, goal.targetWeightKg);
  const targetWeightKg = step ?? goal.targetWeightKg;
  const remainingKg = step ? Math.abs(currentWeightKg - step) : goal.remainingKg;
  if (remainingKg === null) {
    if (isGrowing(asker)) return tooLittleKnown(asker);
    if (!isTooLight(knownBody(asker.db, asker.member().id))) return AIMS_TOO_LOW;
    return joinSayings(HARMS_TO_LOSE, say`Talk about the weight that you aim for, too.`);
  }
  const reached = goal.remainingKg !== null && reachedNamed(asker, currentWeightKg, goal.targetWeightKg);
  if (reached) {
    return say`Yes: ${fact('weight', 'Your weight', unitsOf(asker).weightText(currentWeightKg))} is past ${fact('weight_named', 'Held against', unitsOf(asker).weightText(reached))}.`;
  }
  const target = targetFact(asker, targetWeightKg);
  if (!remainingKg) return say`You have reached the ${target} that you aim for.`;
  const left = fact('weight_left', 'Still to go', unitsOf(asker).weightText(remainingKg));
  const perWeek = Math.sign(targetWeightKg - currentWeightKg) * (gainedAWeek(asker) ?? 0);
  const ahead = Math.ceil(remainingKg / perWeek);
  return joinSayings(
    step
      ? say`From today's weight to ${target} it is ${left}.`
      : say`You aim for ${target}, with ${left} to go.`,
    perWeek > 0 && ahead <= MOST_WEEKS
      ? say`If it goes on as in the past month, that takes about ${fact('weeks_to_goal', 'At this pace', `${ahead} ${ahead === 1 ? 'week' : 'weeks'}`)}. Slowly lasts best.`
      : say`From the past month I can't tell how long that takes. Give it some weeks with your plan.`,
  );
});

const WITH_KILOS = new RegExp(String.raw`\b(\d{2,3}) ?(?:kgs?|kilos?)\b${NOT_WEIGHED}`);
const FEET = /\b([4-6]) ?(?:'|’|ft|feet|foot|fut|phut|phat|\.) ?(\d{1,2})?\b/;
const CENTIMETRES = /\b(1[3-9]\d|2[01]\d) ?(?:cm|centimet\w*)?\b/;

/** Somebody else's, too. */
const heightNamed = ({ question: { spelt } }: Asker) => {
  const feet = spelt.match(FEET);
  if (feet) return inToCm(Number(feet[1]) * 12 + Number(feet[2] ?? 0));
  const centimetres = spelt.match(CENTIMETRES)?.[1];
  return centimetres ? Number(centimetres) : undefined;
};

/** The healthy range for adults of their height, or of the one that the question names. */
export const healthyWeight = ifAllowed((asker) => {
  const named = heightNamed(asker);
  const heightCm = named ?? knownBody(asker.db, asker.member().id).heightCm;
  if (isGrowing(asker)) return tooLittleKnown(asker);
  if (!heightCm) return ownWeight(asker);
  const { weightText } = unitsOf(asker);
  const squareMetres = (heightCm / 100) ** 2;
  const range = fact(
    'healthy_weight',
    'Healthy for adults of your height',
    `${weightText(Math.ceil(HEALTHY_BMI.least * squareMetres))} to ${weightText(Math.floor(HEALTHY_BMI.most * squareMetres))}`,
  );
  if (named) {
    const height = fact('height', 'Height in question', unitsOf(asker).heightText(named));
    const kilos = Number(asker.question.spelt.match(WITH_KILOS)?.[1]);
    const weight = kilos && fact('weight_named', 'Weight in question', unitsOf(asker).weightText(kilos));
    const isInRange = kilos >= HEALTHY_BMI.least * squareMetres && kilos <= HEALTHY_BMI.most * squareMetres;
    return joinSayings(
      !!weight &&
        (isInRange
          ? say`${weight} is a healthy weight for that height.`
          : kilos > HEALTHY_BMI.most * squareMetres
            ? say`${weight} is above the healthy range for that height: to lose some of it slowly helps your heart and your joints.`
            : say`${weight} is below the healthy range for that height, so talk to a doctor about it.`),
      say`For adults of ${height}, ${range} is the healthy range.`,
    );
  }
  const latest = latestWeighIn(asker.db, asker.member());
  const { bmi } = bodyComposition(asker.db, asker.member(), asker.today(asker.member())).latest;
  return joinSayings(
    bmi && say`Your BMI is ${fact('bmi', 'BMI', `${bmi.value}`)}. ${plainSaying(bmi.band)}.`,
    say`For adults of your height, ${range} is the healthy range. A doctor can tell you what is good for you.`,
    latest && say`You last logged ${latestFact(asker, latest)}.`,
  );
});
