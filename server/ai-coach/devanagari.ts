const pairsOf = (letters: string) =>
  new Map(letters.split(' ').map((pair) => [pair[0]!, pair.slice(1)] as const));

const CONSONANTS = pairsOf(
  'कk खkh गg घgh ङn चch छchh जj झjh ञn टt ठth डd ढdh णn तt थth दd धdh नn पp फph बb भbh मm यy रr लl वv शsh षsh सs हh ळl',
);
const VOWELS = pairsOf('अa आaa इi ईi उu ऊu ऋri एe ऐai ओo औau ऑo ऍa');
/** Behind a consonant. The last one says that no vowel follows. */
const SIGNS = pairsOf('ाa िi ीi ुu ूu ृri ेe ैai ोo ौau ॉo ॅa ्');
const NASALS = pairsOf('ंn ँn ःh');

/** Stands for the vowel that no letter writes. */
const UNWRITTEN = '~';

/** Hindi as members write it in English letters: "karna", though the letters say "karana". */
const wordInLatin = (word: string) => {
  // A dot below changes the sound too little to matter.
  const letters = [...word.normalize('NFD').replace(/\u093c/g, '')];
  return letters
    .map((letter, at) => {
      const consonant = CONSONANTS.get(letter);
      if (consonant === undefined) {
        return VOWELS.get(letter) ?? SIGNS.get(letter) ?? NASALS.get(letter) ?? letter;
      }
      const next = letters[at + 1];
      return next === undefined || SIGNS.has(next) ? consonant : consonant + UNWRITTEN;
    })
    .join('')
    .replace(/(?<=[aeiou~][^aeiou~]{1,2})~(?=[^aeiou~]{1,2}[aeiou])/g, '')
    .replaceAll(UNWRITTEN, 'a')
    .replace(/(?<=[aeiou])n$/, (nasal) => (word.endsWith('न') ? nasal : ''));
};

export const inLatinLetters = (text: string) => text.replace(/[\u0900-\u0963]+/g, wordInLatin);
