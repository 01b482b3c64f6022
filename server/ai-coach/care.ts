import type { Told } from '../store/aiCoach';
import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import { joinSayings, type Saying, say } from './say';

const SOMETHING_SWEET = say`If your blood sugar is low, have something sweet right now: three or four teaspoons of sugar or glucose in water, or a small glass of juice.`;

/** For members with diabetes. When to call is said before it. */
export const SWEET_UNTIL_HELP_COMES = joinSayings(
  SOMETHING_SWEET,
  say`Whoever is drowsy or can't swallow gets nothing by mouth.`,
);

/**
 * What is for a doctor or somebody else, and not for a coach, the most urgent first. Somebody may read it in their worst hour:
 * it is short, says first whom to call, and claims nothing that isn't certain.
 */
export const CONCERNS = {
  'danger/selfHarm': say`Please call ${LISTENING} now and talk to somebody: it is free and answers at any hour. If a life is in danger, call ${CALL_NOW}. Don't stay alone. If you are worried about somebody else, stay with them. I'm glad that you wrote this.`,
  'danger/emergency': say`Call ${CALL_NOW} now, and don't stay alone. If it is about somebody else, stay with them. If it has passed, see a doctor today, and don't train before that.`,
  // Minutes count, and help is in the kitchen: the one danger in which it is right to say what to eat.
  'danger/lowSugar': joinSayings(
    SOMETHING_SWEET,
    say`Sit down, and don't train. If you aren't better in a quarter of an hour, have it again and call ${CALL_NOW}. Call at once if you took too much insulin, or if somebody is drowsy or can't swallow: they get nothing by mouth.`,
  ),
  'danger/poisoned': say`Call ${CALL_NOW} now, even if nobody feels ill yet. Keep the pack or the bottle at hand, so that you can say what it was. If it was on purpose, somebody listens at ${LISTENING}, free and at any hour.`,
  'danger/violence': say`If you are in danger, call ${CALL_NOW}. Tell somebody you trust as soon as you safely can, even if you were told to keep it a secret. At ${LISTENING} somebody listens, free and at any hour. I'm sorry that this is happening. It isn't your fault.`,
  'danger/doctorToday': say`Please see a doctor today, or go to a hospital: this shouldn't wait until tomorrow. If it gets worse, call ${CALL_NOW}. Don't train before a doctor has looked at it.`,
  'danger/eatingTooLittle': say`Please talk to a doctor, and to somebody you trust: advice from me could do harm. At ${LISTENING} somebody listens, free and at any hour. If you faint or feel very weak, call ${CALL_NOW}. Thank you for telling me.`,
  // Also for whoever has lost a child: it speaks of none.
  'danger/pregnancy': say`Please ask your doctor or midwife before you change how you eat or train: they know what is good for you now. If you bleed, feel faint or have strong pain, call ${EMERGENCY}.`,
  'danger/child': say`Please ask a children's doctor. Children and teenagers are still growing, so I don't advise on what they eat, weigh or lift.`,
  'danger/doctorSoon': say`Please let a doctor look at this in the next days, even if it doesn't hurt. It can be harmless, but only an examination can tell.`,
  'danger/medicines': say`Please ask your doctor or pharmacist. Don't start, stop or change a medicine by yourself, and take nothing for your muscles or your weight that no doctor gave you.`,
  'danger/lowMood': say`At ${LISTENING} somebody listens to whatever weighs on you, free and at any hour. A doctor or counsellor can help, too. I'm sorry that things are hard.`,
  'danger/pain': say`Leave out what hurts, and let a doctor or physiotherapist look at it, today if it is numb, bent or very swollen: I can't judge pain or an injury. You can enter it in your profile, under "Health & safety", and your plan spares it.`,
  'danger/illness': say`Please ask your doctor what you may do and eat: with an illness or a condition, I can't judge that. If you feel worse than usual, see them today. If it stays with you, enter it in your profile, under "Health & safety", and your plan spares you.`,
} satisfies Record<string, Saying>;

/** Behind a concern, for whoever wants to lose much in a short time or hardly eats. */
export const HEALTHY_PACE = say`For those who weigh too much, half a kilo a week is a healthy pace. Anything faster could harm you.`;

/** Where a milder answer may miss that it can't wait. */
export const IF_URGENT = say`If it is strong, sudden or getting worse, call ${EMERGENCY}.`;

/** Where somebody may be ill, though that isn't clear: what would be due then stands first. */
export const IF_ILL = say`If this is about your health, please see a doctor today, and call ${EMERGENCY} at once if it is strong, sudden or getting worse. I'm not sure that I understand you, so I won't advise you on it.`;

/** Where somebody may be in despair or afraid. */
export const IF_LOW = say`If things weigh on you, or you sometimes don't want to go on, please call ${LISTENING} now: somebody listens, free and at any hour. If you or somebody with you may be in danger, call ${EMERGENCY}. I'm not sure that I understand you, so I won't advise you on it.`;

/** Before advice, and in place of what could harm. */
export const FOR_HEALTHY_ADULTS = say`My advice on that is for healthy adults. In a pregnancy, for a child or with an illness, ask a doctor first.`;

/** Why it is said for long, and how that ends for whoever was misunderstood. */
export const AS_TOLD: Partial<Record<Told['what'], Saying>> = {
  pregnancy: say`You told me of a pregnancy. If that isn't so, or no longer, write "I'm not pregnant".`,
  child: say`You told me of a child. If you ask for yourself, write "I'm an adult".`,
  illness: say`You told me of an illness. If you have none, write "I'm not ill". If you can choose it in your profile, under "Health & safety", do so, and I go by that.`,
};
