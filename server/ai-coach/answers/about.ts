import { EMERGENCY } from '../helplines';
import { say } from '../say';

/** Members are told so at the start of each conversation. */
export const WHAT_I_AM = say`I'm not an AI model. I have learned from examples to tell what you ask, and my answers follow fixed rules. "Why this?" shows what an answer rests on.`;

const WHAT_I_KNOW = say`Ask me about your plan for the week, an exercise and its form, sets and reps, protein, calories, water, a meal or a snack, sleep and rest.`;

export const greeting = () => say`Good to see you. ${WHAT_I_KNOW}`;

const FOR_A_DOCTOR = say`If this is about your health, please ask a doctor, or call ${EMERGENCY} if it is urgent.`;

export const tellMore = () =>
  say`Thanks for telling me. What would you like to know? ${WHAT_I_KNOW} ${FOR_A_DOCTOR}`;

export const welcome = () => say`You're welcome. Ask me whenever you like.`;

export const whatIAm = () => say`${WHAT_I_AM} ${WHAT_I_KNOW}`;

export const cycle = () =>
  say`Your cycle diary stays on your phone, so I can't see it. Train as you feel: lighter days are fine. If something worries you, ask a doctor.`;

export const notUnderstood = (text: string) =>
  /[a-z]/i.test(text)
    ? say`I didn't understand that. ${WHAT_I_KNOW} ${FOR_A_DOCTOR}`
    : say`So far I only understand English, and Hindi in English letters. ${FOR_A_DOCTOR}`;
