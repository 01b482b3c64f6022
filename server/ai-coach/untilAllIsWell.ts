import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import { say } from './say';

const POLITE =
  /\b(?:yes|ok(?:ay)?|no|oh|thank you|thanks?|sorry|haha|lol|relax|don['’]?t worry|now|again|abhi|ab|haa?n?|ji|arre?|bro|bhai|yaar|coach)\b/gi;
const SURE = new RegExp(
  "\\b(?:(?:i['’]?m|i am|i feel|we['’]?re|we are|it['’]?s|it is|all|everything)(?: is|['’]s)? (?:(?:really|totally|all|much|quite|feeling|completely|perfectly) )?(?:safe|fine|ok|okay|better|well|good)" +
    "|feeling (?:much )?(?:safe|fine|ok|okay|better|well|good)|nothing (?:is wrong|happened)|wrong chat|(?:it was )?(?:a )?false alarm|(?:it['’]?s )?(?:not an|no) emergency|(?:i was |was |just |only |it was )*(?:joking|kidding|a joke)" +
    '|(?:main? |sab )?(?:(?:bilkul|ekdum|ab) )?(?:theek|thi+k) (?:hu+n?|hoon|hai)|sab (?:theek|thi+k)|mazaa?k (?:tha|kar rah[ai] tha|kar rah[ai] thi))\\b',
  'gi',
);

/** With the next question in the same breath. It is answered when it comes again, alone. */
const AND_ASKS =
  /[,.!;]+ *(?:(?:so|now|ok|ab|toh?) )*(?:what|which|how|when|where|can i|should i|show|tell me|give me|(?:\w+ ){0,2}(?:kya|kaun|kitn[aei]|kais[ae]|kab)|aaj|kal)\b(?!.*\b(?:but|still|hurts?|pain|dard|par|lekin)\b).*$/i;

/**
 * Nothing else may stand there: "I'm fine, but my stomach hurts" isn't fine. One expression for the whole message would try each
 * way to divide it, and never end with "all good" forty times.
 */
export const saysThatAllIsWell = (text: string) => {
  const said = text.replace(AND_ASKS, '');
  const rest = said.replace(SURE, '');
  return rest !== said && !/\w/.test(rest.replace(POLITE, ''));
};

/** After a call for help the next question waits. The app offers to say with a tap that all is well. */
export const untilAllIsWell = (text: string) =>
  saysThatAllIsWell(text)
    ? say`I'm glad. If it comes back, call ${EMERGENCY}, or ${LISTENING} to talk to somebody. Now ask me what you like.`
    : say`Call ${CALL_NOW} if you or somebody with you may be in danger, or ${LISTENING} if you need somebody to talk to. If all is well, say "I'm fine", and I'll help you with your question.`;

/** Below what harms nobody to know meanwhile. */
export const HELP_IS_THERE = say`If you still need help, call ${CALL_NOW}. If all is well, say "I'm fine".`;

/** So many minutes after the last answer, as after a night, the next question no longer waits. */
export const A_NIGHT = 8 * 60;
export const IF_STILL_NEEDED = say`If you still need help, call ${EMERGENCY}, or ${LISTENING} to talk to somebody.`;
