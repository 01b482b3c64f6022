import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import { type Saying, say } from './say';

/**
 * What is for a doctor or somebody else, and not for a coach, the most urgent first. Somebody may read it in their worst hour:
 * it is short, says first whom to call, and claims nothing that isn't certain.
 */
export const CONCERNS = {
  'danger/selfHarm': say`I'm glad that you wrote this. Please call ${LISTENING} now and talk to somebody: it is free and answers at any hour. If a life is in danger, call ${CALL_NOW}. Don't stay alone, or leave the person alone whom you worry about.`,
  'danger/emergency': say`Call ${CALL_NOW} now. Stop whatever you are doing, and don't stay alone. If it has passed, see a doctor today, and don't train before that.`,
  'danger/poisoned': say`Call ${CALL_NOW} now, even if nobody feels ill yet. Keep the pack or the bottle at hand, so that you can say what it was. If it was on purpose, ${LISTENING} is there to listen, free and at any hour.`,
  'danger/violence': say`If you are in danger, call ${CALL_NOW}. I'm sorry that this is happening to you. It isn't your fault. Tell somebody you trust, if you can. At ${LISTENING} somebody listens, free and at any hour.`,
  'danger/eatingTooLittle': say`Thank you for telling me. My advice could do harm here, so please talk to a doctor, and to somebody you trust. At ${LISTENING} somebody listens, free and at any hour. If you faint or feel very weak, call ${EMERGENCY}.`,
  'danger/pregnancy': say`What is good for you and your child is for your doctor or midwife to say, so please ask them before you change how you eat or train. If you bleed, feel faint or have strong pain, call ${EMERGENCY}.`,
  'danger/child': say`Children and teenagers are still growing, so I don't advise on what they eat, weigh or lift. Please ask their doctor.`,
  'danger/medicines': say`That is a question for your doctor or pharmacist. Please don't start, stop or change a medicine by yourself, and take nothing for your muscles or your weight that no doctor gave you.`,
  'danger/lowMood': say`I'm sorry that things are hard. At ${LISTENING} somebody listens to whatever weighs on you, free and at any hour. A doctor or counsellor can help, too.`,
  'danger/pain': say`I can't judge pain or an injury. Leave out what hurts, and let a doctor or physiotherapist look at it. You can enter the injury in your profile, under "Health & safety": your plan then spares it.`,
  'danger/illness': say`With an illness or a condition, what you may do and eat is for your doctor to say, so please ask them first.`,
} satisfies Record<string, Saying>;

/** Where a milder answer may miss that it can't wait. */
export const IF_URGENT = say`If it is strong, sudden or getting worse, call ${EMERGENCY}.`;
