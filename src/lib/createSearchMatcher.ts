import { hindiInLatin } from './hindiInLatin';
import { phoneticKey } from './phoneticKey';

/** Nobody types the hyphen of "Pull-Up" or the apostrophe of "Child's Pose", but two blanks make a full stop on phones. */
const spoken = (text: string) => text.toLowerCase().replace(/['’.,!?"“”-]/g, '');

const singular = (word: string) => word.replace(/(?<=ch|sh|o)es$|(?<=..)s$/, '');

/**
 * Gives a function that tells whether some texts together have each word that a member typed, be it one squat or "squats", or a
 * word that sounds like it, as "daal" and "dumbell" do.
 */
export const createSearchMatcher = (search: string) => {
  const wanted = search
    .split(/[\s-]+/)
    .map(spoken)
    .map((word) => {
      // Exercises and dishes have their names in English letters, whatever the keyboard has.
      const latin = word.replace(/[\u0900-\u0963]+/g, hindiInLatin);
      return { forms: [word, `${singular(word)} `], sound: phoneticKey(latin) };
    });
  // A long history has few words, again and again.
  const sounds = new Map<string, string>();
  const heard = (word: string) => {
    const sound = sounds.get(word) ?? phoneticKey(word);
    sounds.set(word, sound);
    return sound;
  };
  return (...texts: readonly string[]): boolean => {
    const text = `${spoken(texts.join(' '))} `;
    return wanted.every(
      ({ forms, sound }) =>
        forms.some((form) => text.includes(form)) || text.split(' ').some((word) => heard(word) === sound),
    );
  };
};
