import type { WorkoutSession } from '../../../../api/training/workoutSessions';
import { sessionsToCsv } from './sessionsToCsv';

const sessionOf = (fields: Partial<WorkoutSession>): WorkoutSession => ({
  id: 's1',
  workoutId: 'w1',
  workoutName: 'Legs',
  programName: 'Strength',
  status: 'completed',
  startedAt: '2024-05-01T23:30:00.000Z',
  startedOn: '2024-05-02',
  currentExerciseIndex: 0,
  durationMinutes: 45,
  totalSets: 12,
  totalVolumeKg: 2450,
  feel: null,
  setLogs: [],
  ...fields,
});

/** Reads a table as spreadsheets do, letter by letter. */
const spreadsheet = (text: string): string[][] => {
  const rows: string[][] = [['']];
  let isQuoted = false;
  for (let at = 0; at < text.length; at += 1) {
    const row = rows.at(-1)!;
    const letter = text[at]!;
    if (isQuoted && letter === '"' && text[at + 1] === '"') {
      row[row.length - 1] += '"';
      at += 1;
    } else if (letter === '"' && (isQuoted || row.at(-1) === '')) isQuoted = !isQuoted;
    else if (letter === ',' && !isQuoted) row.push('');
    else if (letter === '\n' && !isQuoted) rows.push(['']);
    else row[row.length - 1] += letter;
  }
  return rows;
};

test('a session is one line below the header, in kilograms, with the day on which it counts, or its date as sent', () => {
  const running = { status: 'in_progress', programName: null, durationMinutes: null } as const;
  expect(
    sessionsToCsv([
      sessionOf({ totalVolumeKg: 2450.55 }),
      sessionOf({ ...running, startedOn: undefined, totalSets: 3, totalVolumeKg: 120.04 }),
    ]),
  ).toBe(
    [
      'date,workout,program,status,duration_min,sets,volume_kg',
      '2024-05-02,Legs,Strength,completed,45,12,2450.6',
      '2024-05-01,Legs,,in_progress,,3,120',
    ].join('\n'),
  );
});

test('a spreadsheet reads every name as it was typed, and runs none', () => {
  const names = [
    'Push, pull',
    'The "big" one',
    '"',
    ' first line\nsecond, "line"\r\n',
    'दौड़, तेज़',
    '-5',
    '+2.5',
    "it's",
  ];
  const formulas = ['=1+1', '+cmd|x', '-5 kg', '@SUM(A1,"B")', '=HYPERLINK("https://x.example","a")\n'];
  const rows = spreadsheet(
    sessionsToCsv([...names, ...formulas].map((workoutName) => sessionOf({ workoutName }))),
  );
  expect(rows.every((row) => row.length === 7)).toBe(true);
  expect(rows.slice(1).map(([, name]) => name)).toEqual([...names, ...formulas.map((text) => `'${text}`)]);
});
