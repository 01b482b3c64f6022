/** The sounds of all words in names, and those which each slip may come from. */
const familiar = new Set<string>();
const misspelt = new Map<string, string[]>();
const FEWEST_CONSONANTS = 4;
const FEWEST_LETTERS = 4;
const LONG = 6;

const withoutVowels = (sound: string) => sound.replace(/(?!^)[aeiouy]/g, '').replace(/([a-z])\1/g, '$1');

/** By its consonants, and with each letter but the first left out. */
const slipsOf = (sound: string) => [
  `${withoutVowels(sound)}-`,
  ...(sound.length < FEWEST_LETTERS
    ? []
    : Array.from(sound.slice(1), (_, at) => sound.slice(0, at + 1) + sound.slice(at + 2))),
];

export const learn = (sound: string) => {
  familiar.add(sound);
};

/** When somebody first misspells a word: the server starts without. */
const learnSlips = () => {
  for (const sound of familiar) {
    for (const slip of slipsOf(sound)) {
      const meant = misspelt.get(slip);
      if (meant) meant.push(sound);
      else misspelt.set(slip, [sound]);
    }
  }
};

/** A hasty thumb leaves out vowels, and slips on one letter of a long word. More is another word. */
export const isSlip = (typed: string, meant: string) => {
  const isShortened = withoutVowels(typed).length >= FEWEST_CONSONANTS && typed.length < meant.length;
  if (isShortened && new RegExp([...typed].join('[aeiouy]*')).test(meant)) return true;
  let from = 0;
  while (from < typed.length && typed[from] === meant[from]) from += 1;
  let end = 0;
  while (end < Math.min(typed.length, meant.length) - from && typed.at(-1 - end) === meant.at(-1 - end))
    end += 1;
  const [one, other] = [typed.slice(from, typed.length - end), meant.slice(from, meant.length - end)];
  return (one.length < 2 && other.length < 2) || (one.length === 2 && one === [...other].reverse().join(''));
};

/** Of one or of several: "rotiya"; but gujiya are gujiya. */
export const knownForm = (sound: string) =>
  [sound, sound.replace(/ia$/, 'i')].find((each) => familiar.has(each));

/** The sounds of words in names that somebody may have meant: one slip may change a word, but never joins two. */
export const meantBy = (sound: string): string[] => {
  if (!misspelt.size) learnSlips();
  const likely = slipsOf(sound).flatMap((slip) => [
    ...(familiar.has(slip) ? [slip] : []),
    ...(misspelt.get(slip) ?? []),
  ]);
  return [...new Set(likely.filter((each) => isSlip(sound, each)))];
};

/** Too many short words look alike: in them a slip is believed only beside words that fit. */
export const isLong = (sound: string) => sound.length >= LONG;
