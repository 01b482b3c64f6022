import { indianScriptOf, languageOf } from './scripts';

test.each([
  ['आज का वर्कआउट', 'Devanagari', 'hi', 'hi'],
  ['आज का वर्कआउट', 'Devanagari', 'mr', 'mr'],
  ['आज का वर्कआउट', 'Devanagari', 'ta', 'hi'],
  ['ਅੱਜ ਦੀ ਕਸਰਤ।', 'Gurmukhi', 'en', 'pa'],
  ['Quvera: 3 સેટ', 'Gujarati', 'gu', 'gu'],
  ['১ কিলোমিটার।', 'Bengali', 'bn', 'bn'],
  ['உடற்பயிற்சி', 'Tamil', 'ta', 'ta'],
  ['వర్కౌట్', 'Telugu', 'te', 'te'],
  ['ವರ್ಕೌಟ್', 'Kannada', 'kn', 'kn'],
  ['വർക്കൗട്ട്', 'Malayalam', 'ml', 'ml'],
  ['Squat. 3 sets of 10.', undefined, 'ta', 'en'],
  ['₹499 · 38 min।', undefined, 'hi', 'en'],
  ['', undefined, 'hi', 'en'],
])('%s is in %s, and for a member who reads %s it is spoken in %s', (text, script, reads, spoken) => {
  expect([indianScriptOf(text), languageOf(text, reads)]).toEqual([script, spoken]);
});
