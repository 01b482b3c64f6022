import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { addDays, mondayOf } from '../../../lib/dates/calendarDates';
import { dateInWords } from '../../../lib/dates/dateInWords';
import { openInTab } from '../../../navigation/openInTab';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { IconButton } from '../../../ui/buttons/IconButton';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { DayEvents } from './DayEvents';
import { WeekStrip } from './WeekStrip';

/** The week's days and what each has in store. Another day begins it anew. */
export function ScheduleScreen({ navigation }: NativeStackScreenProps<TodayRoutes, 'Schedule'>) {
  const translate = useTranslate();
  const today = useLocalDate();
  const [chosen, setChosen] = useState({ on: today, date: today });
  const date = chosen.on === today ? chosen.date : today;
  const monday = mondayOf(today);
  const week = Array.from({ length: 7 }, (_, day) => addDays(monday, day));
  const addReminder = () => navigation.dispatch(openInTab('More', 'ReminderForm', {}));
  return (
    <ScreenContainer
      title={translate('ui.today.schedule.title')}
      subtitle={dateInWords(date, { weekday: 'long', day: 'numeric', month: 'short', year: 'numeric' })}
      onBack={navigation.goBack}
      right={
        <IconButton
          variant="accent"
          icon="plus"
          accessibilityLabel={translate('ui.today.schedule.addReminder')}
          onPress={addReminder}
        />
      }
    >
      <WeekStrip
        week={week}
        today={today}
        selected={date}
        onSelect={(next) => setChosen({ on: today, date: next })}
      />
      <SectionHeader
        title={
          date === today
            ? translate('ui.today.schedule.todaysEvents')
            : translate('ui.today.schedule.dayEvents', { day: dateInWords(date, { weekday: 'long' }) })
        }
      />
      <DayEvents date={date} today={today} onAddReminder={addReminder} />
    </ScreenContainer>
  );
}
