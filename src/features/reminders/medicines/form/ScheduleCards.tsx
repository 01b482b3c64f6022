import { useTranslate } from '../../../../i18n/useTranslate';
import { DAY_NAMES } from '../../../../lib/dates/weekdays';
import { RoundChoices } from '../../../../ui/fields/RoundChoices';
import { ErrorText } from '../../../../ui/text/ErrorText';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { fullDayKey } from '../../dates/fullDayKey';
import { ReminderDateRange } from '../../dates/ReminderDateRange';
import { ChipRow } from '../../form/ChipRow';
import { FormCard } from '../../form/FormCard';
import { toggledDay } from '../../form/reminderDraft';
import { hasChosenDay, type MedicineDraft, neverRings, withRepeat } from './medicineDraft';
import type { MedicineCardProps } from './TimesCard';

const REPEATS = [
  { mode: 'once', name: 'ui.more.medicationForm.repeatOnce' },
  { mode: 'daily', name: 'ui.more.medicationForm.repeatDaily' },
  { mode: 'selected', name: 'ui.more.medicationForm.repeatSelected' },
] as const;

/** 0 is Sunday. */
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];

type ScheduleCardsProps = MedicineCardProps & {
  /** As it is stored; a new medicine has none. */
  before: MedicineDraft | undefined;
};

export function ScheduleCards({ draft, change, before }: ScheduleCardsProps) {
  const translate = useTranslate();
  const today = useLocalDate();
  const { repeatMode, days, startDate, endDate } = draft;
  const isOnce = repeatMode === 'once';
  return (
    <>
      <FormCard title={translate('ui.more.medicationForm.repeat')}>
        <ChipRow
          choices={REPEATS.map(({ mode, name }) => ({
            label: translate(name),
            selected: mode === repeatMode,
            onPress: () => change(withRepeat(draft, mode)),
          }))}
        />
        {repeatMode === 'selected' && (
          <>
            <RoundChoices
              choices={MONDAY_FIRST.map((value) => ({
                value,
                letter: translate(`ui.more.medicationForm.day${DAY_NAMES[value]!}Short`),
                name: translate(fullDayKey(value)),
              }))}
              chosen={days}
              onToggle={(day) => change({ days: toggledDay(days, day) })}
            />
            {!hasChosenDay(draft) && <ErrorText text={translate('ui.more.medicationForm.pickDay')} />}
          </>
        )}
      </FormCard>
      <FormCard
        title={isOnce ? translate('ui.more.medicationForm.date') : translate('ui.more.medicationForm.dates')}
      >
        <ReminderDateRange
          key={isOnce ? 'one day' : 'several days'}
          startDate={startDate}
          endDate={endDate}
          startOnly={isOnce}
          startLabel={
            isOnce ? translate('ui.more.medicationForm.on') : translate('ui.more.medicationForm.starts')
          }
          onChange={({ startDate: start, endDate: end, error }) =>
            change({ startDate: start, dateError: error, ...(!isOnce && { endDate: end }) })
          }
        />
        {/* The picker itself tells of an end that has passed. */}
        {(isOnce || !endDate || endDate >= today) && neverRings(draft, before) && (
          <ErrorText text={translate('ui.more.medicationForm.timePassed')} />
        )}
      </FormCard>
    </>
  );
}
