const pairsOf = (letters: string) =>
  new Map(letters.split(' ').map((pair) => [pair[0]!, pair.slice(1)] as const));

const CONSONANTS = pairsOf(
  'कk खkh गg घgh ङn चch छch जj झjh ञn टt ठth डd ढdh णn तt थth दd धdh नn पp फf बb भbh मm यy रr लl वv शsh षsh सs हh ळl ॹz',
);
const VOWELS = pairsOf('अa आaa इi ईi उu ऊu ऋri एe ऐai ओo औau ऑo ऍa');
/** Behind a consonant. The last one says that no vowel follows. */
const SIGNS = pairsOf('ाa िi ीi ुu ूu ृri ेe ैai ोo ौau ॉo ॅa ्');
const NASALS = pairsOf('ंn ँn ःh');

/** Stands for the vowel that no letter writes. */
const UNWRITTEN = '~';

/** As it is said: "gayi" and "liye", though no letter writes the "y". */
const withGlides = (word: string) => word.replace(/(?<=[क-हआाि])ए/g, 'ये').replace(/(?<=[क-ह])ई/g, 'यी');

/** A Hindi word as members write it in English letters: "karna", though the letters say "karana". */
export const hindiInLatin = (written: string) => {
  const word = withGlides(written);
  // The dot below makes a "z" of the "j" in "maza". Elsewhere it changes the sound too little to matter.
  const letters = [
    ...word
      .normalize('NFD')
      .replaceAll('ज\u093c', 'ॹ')
      .replace(/\u093c/g, ''),
  ];
  return letters
    .map((letter, at) => {
      const consonant = CONSONANTS.get(letter);
      if (consonant === undefined) {
        return VOWELS.get(letter) ?? SIGNS.get(letter) ?? NASALS.get(letter) ?? letter;
      }
      const next = letters[at + 1];
      // Nobody can hum the "n" of "bhujangasan" without a vowel before it.
      if (next && NASALS.has(next)) return `${consonant}a`;
      return next === undefined || SIGNS.has(next) ? consonant : consonant + UNWRITTEN;
    })
    .join('')
    .replace(/(?<=[aeiou~][^aeiou~]{1,2})~(?=[^aeiou~]{1,2}[aeiou])/g, '')
    .replace(/~(?=h[^aeiou~])/g, 'e')
    .replaceAll(UNWRITTEN, 'a')
    .replaceAll('chch', 'cch')
    .replace(/(?<=[aeiou])n$/, (nasal) => (word.endsWith('न') ? nasal : ''));
};
