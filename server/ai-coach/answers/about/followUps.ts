import type { AnswerHandler } from '../../asker';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { whyThisTarget } from '../food/whyThisTarget';
import { lastWorkout } from '../training/lastWorkout';
import { streak } from '../training/streak';

const MOST_FACTS = 5;

/** "Why?", after whatever the coach has said. */
export const why: AnswerHandler = (asker) => {
  const { latest } = asker;
  if (latest.some(({ kind }) => kind === 'calorie_target')) return whyThisTarget(asker);
  return latest.length
    ? joinSayings(
        say`My last answer rests on this.`,
        ...latest.slice(0, MOST_FACTS).map((each) => say`${plainSaying(each.label)}: ${each}.`),
      )
    : say`That is what doctors and trainers mostly agree on today, and it doesn't rest on your own figures. Ask me about one part of it, and I tell you what I know.`;
};

/** "And for dinner?" is answered by the subject of the question before, if there is one. */
export const goesOn: AnswerHandler = () => undefined;

export const more: AnswerHandler = () =>
  say`That is all that I know about it in short. Ask me about one part of it, or look under More, in "Learn": there are short articles.`;

export const questionBefore: AnswerHandler = ({ asked }) => {
  const before = asked.at(-1);
  return before
    ? say`Before this you wrote: "${fact('message_before', 'Your message before', before)}"`
    : say`This is your first message in this conversation.`;
};

/** For whoever thinks that everybody gets the same. */
export const onlyYours: AnswerHandler = (asker) =>
  joinSayings(
    say`What is the same for everybody, such as how to breathe in a squat, I tell everybody alike. This is only yours.`,
    streak(asker),
    lastWorkout(asker),
  );

const MEASURES = ['food_portion', 'food_calories', 'food_protein', 'recipe_protein', 'recipe_calories'];

/** "How many grams is that?", after a food or a dish. */
export const howMuchIsThat: AnswerHandler = ({ latest }) => {
  const measures = latest.filter(({ kind }) => MEASURES.includes(kind));
  return measures.length
    ? joinSayings(...measures.map((each) => say`${plainSaying(each.label)}: ${each}.`))
    : undefined;
};
