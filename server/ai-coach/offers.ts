import { plainSaying, type Saying, say } from './say';
import type { Subject } from './subjects';
import { exampleMostLike } from './understanding/exampleMostLike';

const MOST = 3;

/** As a question, however it was typed. */
const asQuestion = (text: string) =>
  `${text[0]!.toUpperCase()}${text.slice(1)}`.replace(/[^\p{L}\p{N})]*$/u, '?');

/** What members ask about the likeliest subjects, for whoever wasn't understood for sure. */
export const offer = (text: string, subjects: readonly Subject[]): Saying | undefined => {
  const questions = subjects
    .filter((subject) => !subject.startsWith('about/'))
    .slice(0, MOST)
    .map((subject, index) => `${index + 1}. ${asQuestion(exampleMostLike(text, subject))}`);
  if (!questions.length) return undefined;
  const how = questions.length > 1 ? 'one of these, write its number' : 'this, write "yes"';
  return say`I'm not sure what you mean. If it is ${plainSaying(how)}, and else ask in other words.\n${plainSaying(questions.join('\n'))}`;
};

const ORDINALS = [
  '1|one|first|1st|ek|p[ae]hl[aei]|yes|ha+n?',
  '2|two|second|2nd|do|d(?:u|oo)sr[aei]',
  '3|three|third|3rd|last|teen|t(?:i|ee)sr[aei]',
].map(
  (names) =>
    new RegExp(`^\\W*(?:(?:the|number|no|option) )*(?:${names})(?: one| wal[aei]| please| pls)*\\W*$`, 'i'),
);

/** "2" or "the second" means what the answer before has offered. */
export const chosen = (text: string, answerBefore = '') => {
  const offered = Array.from(answerBefore.matchAll(/^\d\. (.+)$/gm), ([, question]) => question!);
  return offered[ORDINALS.findIndex((ordinal) => ordinal.test(text))];
};
