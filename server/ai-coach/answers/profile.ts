import { traineeOf } from '../../training/workout/trainee';
import type { Answer } from '../asker';
import { type Fact, plain, type Saying, say, together } from '../say';

const chosen = (options: readonly string[] | null | undefined) =>
  (options ?? []).filter((each) => each !== 'None');

/** What members told about themselves, as far as it decides what they are offered. */
export const profile: Answer = ({ db, member, today }) => {
  const { goals, equipment, injuries } = traineeOf(db, member().id, today(member()));
  const { dietType, allergens } = db.assessments.find({ memberId: member().id }) ?? {};
  const told: [label: string, values: readonly string[]][] = [
    ['Goals', goals],
    ['Diet', dietType ? [dietType] : []],
    ['Allergies', chosen(allergens)],
    ['Equipment', equipment ?? []],
    ['Injuries', chosen(injuries)],
  ];
  const known = told.map(([label, values]): Saying => {
    const fact: Fact = { kind: 'profile', label, value: values.join(', ') || 'none told' };
    return say`${plain(label)}: ${fact}.`;
  });
  return together(
    say`This is what I go by.`,
    ...known,
    say`You can change it in your profile under More, and your equipment in the workout settings.`,
  );
};

const FOODS =
  'eggs?|meat|fish|chicken|beef|pork|onions?|garlic|milk|dairy|(?:pea)?nuts?|gluten|wheat|soya?|anda|ande|pyaa?j|pyaa?z|lehsun|lahsun|doodh|dudh|maas';
const LEFT_OUT = new RegExp(
  `\\b(?:allerg\\w*|[a-z]*intoleran\\w*|vegan|jain|lactose|halal|(?:dairy|gluten|egg|nut|soy)[ -]free|(?:${FOODS}) (?:nahi|nahin|nhi)|` +
    `(?:no|without|bina|avoid|(?:don['’]?t|do not|can['’]?t|cannot|never) (?:eat|have|drink|take|digest))(?: any)? (?:${FOODS})|` +
    `(?:don['’]?t|doesn['’]?t|not) suit)\\b`,
  'i',
);

/** Whether a question about food says what must not be in it. Nothing is looked up for it: a slip could make somebody ill. */
export const saysWhatToLeaveOut = (text: string) => LEFT_OUT.test(text);

export const byPreferences: Answer = ({ db, member }) => {
  const { dietType, allergens } = db.assessments.find({ memberId: member().id }) ?? {};
  const told: Fact = {
    kind: 'food_preferences',
    label: 'Your food preferences',
    value: [dietType ?? 'nothing yet', ...chosen(allergens).map((each) => `no ${each.toLowerCase()}`)].join(
      ', ',
    ),
  };
  return say`I only go by your food preferences, which say: ${told}. Enter what you leave out in your profile under More, in Food preferences, and ask me again without it. What you can't choose there, I can't leave out, so look at what a recipe holds.`;
};
