import { textsOf } from '../catalogueFaults';
import { asCatalogue, readPiece, withRepeats } from './pieces';

const english = textsOf({
  level: { advanced: 'Advanced', save: 'Save', note: 'One\nTwo' },
  settings: { advanced: 'Advanced', save: 'Save' },
});
const notes = { 'settings.advanced': 'Settings for experts.' };

test('equal texts are translated once for each sense, and the catalogue keeps the English order', () => {
  const piece =
    '## settings\nadvanced: उन्नत सेटिंग\n    a note\n## level\nsave: सेव करें\nadvanced: एडवांस्ड\nnote: एक\\nदो\n';
  const texts = withRepeats(readPiece(piece), english, notes);
  expect(JSON.stringify(asCatalogue(texts, english))).toBe(
    JSON.stringify({
      level: { advanced: 'एडवांस्ड', save: 'सेव करें', note: 'एक\nदो' },
      settings: { advanced: 'उन्नत सेटिंग', save: 'सेव करें' },
    }),
  );
});

test('a text of its own comes before that of its equals', () => {
  const texts = withRepeats(readPiece('## level\nsave: सेव करें\n## settings\nsave: सेव\n'), english, notes);
  expect([texts.get('level.save'), texts.get('settings.save')]).toEqual(['सेव करें', 'सेव']);
});

test('a sense that nobody has translated stays missing', () => {
  expect(withRepeats(readPiece('## level\nadvanced: एडवांस्ड'), english, notes).has('settings.advanced')).toBe(
    false,
  );
});

test('a line that is neither a node nor a text is refused', () => {
  expect(() => readPiece('## level\nsave सेव करें')).toThrow('save सेव करें');
});
