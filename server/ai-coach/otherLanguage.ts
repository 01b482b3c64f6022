/** Letters such as µ and β stand in English, too. */
const OTHER_LETTERS = /(?!\p{Script=Latin}|\p{Script=Greek}|\p{Script=Common}|\p{Script=Devanagari})\p{L}/u;

const LETTER = '[\\u0900-\\u0963]';
const word = (ways: string) => `(?<!${LETTER})(?:${ways})(?!${LETTER})`;

/** Marathi is written in the letters of Hindi. These letters, endings and words are its own. */
const MARATHI = new RegExp(
  [
    'ळ',
    word(`${LETTER}+(?:च्या|ायच[ाीे]|ंय|त[ोे]य|ल[ाे]य|ावासा|शकत[ोे])`),
    word(`(?!एवं|स्वयं)${LETTER}+[क-ह]ं`),
    word('आहेत?|मला|माझ(?:[ाीे]|्या)|आणि|काय|कोणत[ाीे]|किती|कधी|झाल[ाीे]|पाहिजे|नको|खूप|मध्ये'),
    word('येत[ेो]?|होतो|करतो|लागतो|वाटत[ेो]|दुखतो|पडल[ोा]|छातीत|पोटात'),
    // Not of "100 मी", which are metres.
    `(?<![\\d०-९] ?)${word('मी')}`,
  ].join('|'),
);

/** Whether some of it is neither English nor Hindi: then the English words in it don't tell what is asked. */
export const isInOtherLanguage = (text: string) => OTHER_LETTERS.test(text) || MARATHI.test(text);
