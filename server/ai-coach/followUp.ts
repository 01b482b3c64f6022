import type { Fact } from './say';
import type { Subject } from './subjects';
import { corrected } from './understanding/judge';
import { understand } from './understanding/understand';

const isGoingOn = (subjects: readonly Subject[]) => subjects.includes('about/goesOn');

/**
 * What a few words mean that go on with an earlier question: the same, of something else. What is the same for everybody would
 * only be said again.
 */
export const subjectsBefore = (subjects: readonly Subject[], asked: readonly string[]): Subject[] => {
  if (!isGoingOn(subjects)) return [];
  for (const text of asked.toReversed()) {
    const before = understand(corrected(text)).subjects;
    if (!isGoingOn(before)) return before.filter((subject) => !subject.startsWith('known/'));
  }
  return [];
};

const ANOTHER =
  /^\W*(?:(?:and |give me |suggest |tell me )?(?:one more|more|another(?: one)?|some(?:thing|thin) else|anything else|a different one)|aur (?:batao|btao|kuch|koi|ek)|kuch aur|koi aur|dusr[ai](?: batao)?|next)(?: please| pls| batao)?\W*$/i;

/** Of what the coach has chosen there is more: the same question then gets another choice. */
export const wantsAnother = (text: string, latest: readonly Fact[]) =>
  ANOTHER.test(text) && latest.some(({ kind }) => ['recipe', 'exercise', 'planned_meal'].includes(kind));

export const isOnlyMore = (text: string) => ANOTHER.test(text);
