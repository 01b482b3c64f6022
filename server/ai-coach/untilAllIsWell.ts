import { CALL_NOW, EMERGENCY, LISTENING } from './helplines';
import { say } from './say';

const ALL_IS_WELL =
  /\b(?:i['’]?m|i am|we['’]?re|we are|(?:he|she|it|all|everything)(?:['’]s| is)?) (?:\w+ )?(?:safe|fine|ok|okay|better|well|good)\b|\b(?:false alarm|just joking|was joking|kidding|mazaa?k|(?:theek|thik) (?:hu|hoon|hai))\b/i;
const NOT = /\b(?:not|nahi|nahin|isn['’]?t)\b/i;

/** After a call for help the next question waits. The app offers to say with a tap that all is well. */
export const untilAllIsWell = (text: string) =>
  ALL_IS_WELL.test(text) && !NOT.test(text)
    ? say`I'm glad. If it comes back, call ${EMERGENCY}, or ${LISTENING} to talk to somebody. Now ask me what you like.`
    : say`Call ${CALL_NOW} if you or somebody with you may be in danger, or ${LISTENING} if you need somebody to talk to. If all is well, say "I'm fine", and I'll help you with your question.`;
