import { checkInOf } from './checkInForm';

const marks = { energy: 4, soreness: 2, adherence: 5 };

test.each([
  ['two marks', { energy: 4, soreness: 2, note: 'Fine' }, null],
  ['a note of blanks', { ...marks, note: '  ' }, { period: 'daily', ...marks }],
  ['a note', { ...marks, note: ' Slept well ' }, { period: 'daily', ...marks, note: 'Slept well' }],
])('%s', (_, form, sent) => expect(checkInOf('daily', form)).toEqual(sent));
