import { languageRules, type TranslatedLanguage } from './languages';
import { translationFaults } from './translationFaults';

const faultsOf = (language: TranslatedLanguage, english: string, text: string) =>
  translationFaults(english, text, languageRules[language]);

const DOSE = "Don't take more than 2 doses of 500 mg in {{count}} hours. Ask {{doctor}}.";
const HINDI = '{{count}} घंटे में 500 mg की 2 से ज़्यादा ख़ुराक न लें। {{doctor}} से पूछें।';

describe('a translation', () => {
  test.each<[TranslatedLanguage, string, string]>([
    ['hi', DOSE, HINDI.normalize('NFC')],
    ['ta', "Couldn't save", 'சேமிக்க முடியவில்லை'],
    ['te', 'Nothing logged yet.', 'ఇంకా ఏమీ నమోదు చేయలేదు.'],
    ['kn', 'No connection', 'ಸಂಪರ್ಕವಿಲ್ಲ'],
    ['bn', "It isn't shared.", 'এটা শেয়ার করা হয়নি।'.normalize('NFC')],
    ['hi', 'Get Health Connect', 'Health Connect पाएँ'],
    ['hi', '{{sets}} × {{target}}', '{{sets}} × {{target}}'],
    ['hi', 'Scan the code (e.g. for {{name}})…', 'कोड स्कैन करें (जैसे {{name}} के लिए)…'.normalize('NFC')],
  ])('in %s of "%s" passes', (language, english, text) => {
    expect(faultsOf(language, english, text)).toEqual([]);
  });

  test.each<[string, (whole: string) => string, string]>([
    ['a number changed', (text) => text.replace('500', '50'), 'numbers'],
    ['a number lost', (text) => text.replace('2 से', 'दो से'), 'numbers'],
    ['a number added', (text) => `${text.slice(0, -1)} 1।`, 'numbers'],
    ['digits of the script', (text) => text.replace('2', '२'), '0 to 9'],
    ['a lost "not"', (text) => text.replace('न लें', 'लें'), 'not'],
    ['a placeholder lost', (text) => text.replace('{{doctor}}', 'डॉक्टर'), 'placeholders'],
    ['a placeholder renamed', (text) => text.replace('{{doctor}}', '{{name}}'), 'placeholders'],
    ['a placeholder twice', (text) => text.replace('{{doctor}}', '{{doctor}} {{doctor}}'), 'placeholders'],
    ['a unit translated', (text) => text.replace('mg', 'मिग्रा'), 'lacks mg'],
    ['another unit', (text) => text.replace('mg', 'mcg'), 'lacks mg'],
    ['a word left in English', (text) => text.replace('घंटे', 'hours'), 'Latin words: hours'],
    ['all of it left in English', () => DOSE, 'Latin words'],
    ['a letter of Bengali', (text) => text.replace('घ', 'ঘ'), 'another script'],
    ['a letter of Gujarati', (text) => text.replace('से', 'સે'), 'another script'],
    ['a full stop at its end', (text) => text.replace(/।$/, '.'), 'ends with'],
    ['a full stop within', (text) => text.replace('लें।', 'लेंगे.'), "doesn't end with"],
    ['no end', (text) => text.replace(/।$/, ''), 'ends with'],
    ['a question made of it', (text) => text.replace(/।$/, '?'), 'ends with'],
    ['an invisible joiner', (text) => text.replace('ख', 'ख\u200d'), 'joiner'],
    ['a line break', (text) => text.replace('। ', '।\n'), 'lines'],
    ['a space before it', (text) => ` ${text}`, 'spaces'],
    ['letters taken apart', (text) => text.replace('न लें', 'न लें ऩ'.normalize('NFD')), 'composed'],
  ])('with %s fails', (_, damage, fault) => {
    const damaged = damage(HINDI.normalize('NFC'));
    expect(faultsOf('hi', DOSE, damaged).join('; ')).toContain(fault);
  });
});
