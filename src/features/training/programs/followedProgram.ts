import type { MyProgramEntry } from '../../../api/training/programs';
import { translate } from '../../../i18n/translate';
import { formatDate } from '../../../lib/dates/formatDate';

type Counts = Pick<MyProgramEntry, 'completedWorkouts' | 'totalWorkouts'>;

/** In whole percent. */
export const percentDone = ({ completedWorkouts, totalWorkouts }: Counts) =>
  totalWorkouts > 0 ? Math.round((completedWorkouts / totalWorkouts) * 100) : 0;

/** Written alike in every language of the app. */
const monthOf = (date: Date) => formatDate(date, 'en-US', { month: 'short' });

/** From the month of the first workout to that of the last. */
const monthsOfProgram = ({
  startedAt,
  lastCompletedAt,
}: Pick<MyProgramEntry, 'startedAt' | 'lastCompletedAt'>) => {
  if (!startedAt) return translate('ui.train.myPrograms.completed');
  const [first, last] = [new Date(startedAt), new Date(lastCompletedAt ?? startedAt)];
  const [firstMonth, lastMonth] = [monthOf(first), monthOf(last)];
  const [firstYear, lastYear] = [first.getFullYear(), last.getFullYear()];
  if (firstYear !== lastYear) return `${firstMonth} ${firstYear} - ${lastMonth} ${lastYear}`;
  return firstMonth === lastMonth ? `${firstMonth} ${firstYear}` : `${firstMonth} - ${lastMonth} ${lastYear}`;
};

/** How far along the member is, in a line below the programme's name. */
export const placeInProgram = (entry: MyProgramEntry) => {
  if (entry.status === 'completed') return monthsOfProgram(entry);
  if (!entry.weekNumber) return translate('ui.train.myPrograms.notStarted');
  return translate('ui.train.myPrograms.weekOf', {
    week: entry.weekNumber,
    total: entry.program.durationWeeks,
  });
};
