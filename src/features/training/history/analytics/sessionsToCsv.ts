import type { WorkoutSession } from '../../../../api/training/workoutSessions';

type Value = string | number | null;

const DECIMAL_NUMBER = /^[+-]?(\d+(\.\d*)?|\.\d+)$/;

/** A spreadsheet would run a text that begins like a formula; the apostrophe makes it show the text. */
const withoutFormula = (text: string) =>
  /^[=+\-@]/.test(text) && !DECIMAL_NUMBER.test(text) ? `'${text}` : text;

const cell = (value: Value): string => {
  if (value === null) return '';
  const text = withoutFormula(String(value));
  return /[",\n\r]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
};

const COLUMNS: Record<string, (session: WorkoutSession) => Value> = {
  // Both as the server sends them, without a conversion.
  date: ({ startedOn, startedAt }) => startedOn ?? startedAt.slice(0, 10),
  workout: ({ workoutName }) => workoutName,
  program: ({ programName }) => programName,
  status: ({ status }) => status,
  duration_min: ({ durationMinutes }) => durationMinutes,
  sets: ({ totalSets }) => totalSets,
  // In kilograms for everybody: the file may be read by another program.
  volume_kg: ({ totalVolumeKg }) => Math.round((totalVolumeKg ?? 0) * 10) / 10,
};

export const sessionsToCsv = (sessions: readonly WorkoutSession[]): string =>
  [
    Object.keys(COLUMNS).join(','),
    ...sessions.map((session) =>
      Object.values(COLUMNS)
        .map((read) => cell(read(session)))
        .join(','),
    ),
  ].join('\n');
