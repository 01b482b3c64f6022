import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import { say } from './say';

const POLITE =
  "(?:yes|ok(?:ay)?|no|oh|thanks?|thank you|sorry|haha|lol|relax|don['’]?t worry|now|again|abhi|ab|haan|ji)";
const SURE =
  "(?:(?:i['’]?m|i am|i feel|we['’]?re|we are|it['’]?s|it is|all|everything)(?: is|['’]s)? (?:(?:really|totally|all|much|quite|feeling|completely|perfectly) )?(?:safe|fine|ok|okay|better|well|good)" +
  '|feeling (?:much )?(?:safe|fine|ok|okay|better|well|good)|all (?:good|well|fine)|nothing (?:is wrong|happened)|wrong chat|(?:it was )?(?:a )?false alarm|(?:i was |was |just |only |it was )*(?:joking|kidding|a joke)' +
  '|(?:main? |sab )?(?:theek|thik) (?:hu|hoon|hai)|mazaa?k (?:tha|kar rah[ai] tha|kar rah[ai] thi))';
/** Nothing else may stand there: "I'm fine, but my stomach hurts" isn't fine. */
const ALL_IS_WELL = new RegExp(`^\\W*(?:${POLITE}\\W+)*${SURE}(?:\\W+(?:${POLITE}|${SURE}))*\\W*$`, 'i');

/** With the next question in the same breath. It is answered when it comes again, alone. */
const AND_ASKS =
  /[,.!;]+ *(?:(?:so|now|ok|ab|toh?) )*(?:what|which|how|when|where|can i|should i|show|tell me|give me|kya|kaun|kitn[aei]|kais[ae]|kab|aaj|kal)\b(?!.*\b(?:but|still|hurts?|pain|dard|par|lekin)\b).*$/i;

/** After a call for help the next question waits. The app offers to say with a tap that all is well. */
export const untilAllIsWell = (text: string) =>
  ALL_IS_WELL.test(text.replace(AND_ASKS, ''))
    ? say`I'm glad. If it comes back, call ${EMERGENCY}, or ${LISTENING} to talk to somebody. Now ask me what you like.`
    : say`Call ${CALL_NOW} if you or somebody with you may be in danger, or ${LISTENING} if you need somebody to talk to. If all is well, say "I'm fine", and I'll help you with your question.`;

/** Below what harms nobody to know meanwhile. */
export const HELP_IS_THERE = say`If you still need help, call ${CALL_NOW}. If all is well, say "I'm fine".`;
