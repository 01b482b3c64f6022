import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type DueDose, medicationsQuery } from '../../../api/reminders/medications';
import { remindersQuery } from '../../../api/reminders/reminders';
import { type Routine, routinesQuery } from '../../../api/training/routines';
import { useRecentWorkouts } from '../../../api/training/workoutHistory';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { englishClock } from '../../../lib/dates/englishDates';
import { localDateString } from '../../../lib/dates/localDate';
import { openInTab } from '../../../navigation/openInTab';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { askAgain } from '../../../ui/screen/askAgain';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { isAlertEnabled } from '../alerts/medicineAlerts';
import { ChipRow } from '../form/ChipRow';
import { useRowStyles } from '../hub/rowStyles';
import { useDueDoses } from '../medicines/useDueDoses';
import { NotificationsOffNote } from '../permission/NotificationsOffNote';
import { useAskForNotifications } from '../permission/useAskForNotifications';
import { AgendaRow } from './AgendaRow';
import { type AgendaItem, composeHistory, composeScheduled, composeToday, composeUpcoming } from './agenda';

type Props = NativeStackScreenProps<TrainRoutes, 'RemindersRoutines'>;

const TABS = {
  today: 'ui.train.remindersRoutines.today',
  upcoming: 'ui.train.remindersRoutines.upcoming',
  scheduled: 'ui.train.remindersRoutines.scheduled',
  history: 'ui.train.remindersRoutines.history',
} satisfies Record<string, TextKey>;

type Tab = keyof typeof TABS;

const NO_DOSES: DueDose[] = [];
const NO_ROUTINES: Routine[] = [];

const isOfToday = ({ status, startedAt }: WorkoutSession, today: string) =>
  status === 'completed' && localDateString(startedAt) === today;

/** What is due today, what comes in the next days, all that returns, and what was done today. */
export function RemindersRoutinesScreen({ navigation }: Props) {
  const translate = useTranslate();
  const today = useLocalDate();
  const [tab, setTab] = useState<Tab>('today');
  const reminders = useQuery(remindersQuery());
  const medications = useQuery(medicationsQuery());
  const due = useDueDoses(today);
  const routines = useQuery(routinesQuery());
  const recent = useRecentWorkouts();
  const addReminder = () => navigation.dispatch(openInTab('More', 'ReminderForm', {}));
  useAskForNotifications(reminders.data);

  const doses = due.data?.items ?? NO_DOSES;
  const saved = routines.data ?? NO_ROUTINES;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts are in the language of the moment
  const agenda = useMemo(() => {
    if (!reminders.data || !medications.data) return null;
    return {
      today: composeToday(reminders.data, doses, medications.data, today),
      upcoming: composeUpcoming(reminders.data, medications.data, today),
      scheduled: composeScheduled(reminders.data, medications.data, saved),
      done: composeHistory(doses),
    };
  }, [reminders.data, medications.data, doses, saved, today, translate]);
  const workouts = (recent.data ?? []).filter((session) => isOfToday(session, today));

  const content = () => {
    const ofTab = { today: [due], upcoming: [], scheduled: [routines], history: [due, recent] }[tab];
    // A list without one of its parts would call a day free that isn't.
    const answers = [reminders, medications, ...ofTab];
    const failed = answers.filter(shouldShowError);
    if (failed.length) return <ErrorState onRetry={askAgain(failed)} />;
    if (!agenda || answers.some(({ data }) => data === undefined)) return <SkeletonCard lines={3} />;
    const doneCount = agenda.done.length + workouts.length;
    const done = doneCount > 0 && (
      <Section
        title={translate('ui.train.remindersRoutines.history')}
        count={translate('ui.train.remindersRoutines.completedCount', { total: doneCount })}
        items={agenda.done}
      >
        {workouts.map((session) => (
          <FinishedWorkout key={session.id} session={session} />
        ))}
      </Section>
    );

    switch (tab) {
      case 'today':
        return (
          <>
            <Section
              title={translate('ui.train.remindersRoutines.today')}
              count={translate('ui.train.remindersRoutines.dueCount', { total: agenda.today.length })}
              items={agenda.today}
            />
            {agenda.today.length === 0 && <Nothing of="today" onAdd={addReminder} />}
            {done}
          </>
        );
      case 'upcoming':
        if (agenda.upcoming.length === 0) return <Nothing of="upcoming" onAdd={addReminder} />;
        return agenda.upcoming.map(({ date, label, items }) => (
          <Section
            key={date}
            title={label}
            count={translate('ui.train.remindersRoutines.scheduledCount', { total: items.length })}
            items={items}
          />
        ));
      case 'scheduled':
        if (agenda.scheduled.length === 0) return <Nothing of="scheduled" onAdd={addReminder} />;
        return (
          <Section
            title={translate('ui.train.remindersRoutines.scheduled')}
            count={translate('ui.train.remindersRoutines.items', { count: agenda.scheduled.length })}
            items={agenda.scheduled}
          />
        );
      case 'history':
        return done || <Nothing of="history" />;
    }
  };

  const lacksWorkoutReminder =
    !!reminders.data?.length &&
    !reminders.data.some(({ category, isEnabled }) => category === 'workout' && isEnabled);
  return (
    <ScreenContainer
      title={translate('ui.train.remindersRoutines.title')}
      onBack={navigation.goBack}
      right={
        <HeaderIconButton
          icon="plus"
          label={translate('ui.train.remindersRoutines.addReminder')}
          onPress={addReminder}
        />
      }
    >
      <ChipRow
        choices={(Object.keys(TABS) as Tab[]).map((each) => ({
          label: translate(TABS[each]),
          selected: each === tab,
          onPress: () => setTab(each),
        }))}
      />
      {(medications.data?.some(isAlertEnabled) || reminders.data?.some(({ isEnabled }) => isEnabled)) && (
        <NotificationsOffNote reminders={reminders.data} />
      )}
      {content()}
      {lacksWorkoutReminder && <Recommendation onAdd={addReminder} />}
    </ScreenContainer>
  );
}

type SectionProps = { title: string; count: string; items: AgendaItem[]; children?: ReactNode };

function Section({ title, count, items, children }: SectionProps) {
  const styles = useStyles();
  return (
    <>
      <View style={styles.head}>
        <Heading>{title}</Heading>
        <Text style={styles.count}>{count}</Text>
      </View>
      {(items.length > 0 || children) && (
        <Card style={styles.list}>
          {items.map((item) => (
            <AgendaRow key={item.key} item={item} />
          ))}
          {children}
        </Card>
      )}
    </>
  );
}

function FinishedWorkout({ session: { workoutName, startedAt } }: { session: WorkoutSession }) {
  const { colors } = useTheme();
  const rowStyles = useRowStyles();
  const translate = useTranslate();
  const began = new Date(startedAt);
  const time = englishClock(began.getHours(), began.getMinutes());
  return (
    <View style={[rowStyles.row, rowStyles.content]}>
      <View style={[rowStyles.tile, { backgroundColor: `${colors.success}24` }]}>
        <Icon name="dumbbell" size={20} color={colors.success} />
      </View>
      <View style={rowStyles.lines}>
        <Text style={rowStyles.title}>{workoutName}</Text>
        <Text style={rowStyles.detail}>{translate('ui.train.remindersRoutines.workoutTime', { time })}</Text>
      </View>
      <Pill tone="success" label={translate('ui.train.remindersRoutines.completed')} />
    </View>
  );
}

const NOTHING = {
  today: ['ui.train.remindersRoutines.todayEmptyTitle', 'ui.train.remindersRoutines.todayEmptyBody'],
  upcoming: ['ui.train.remindersRoutines.upcomingEmptyTitle', 'ui.train.remindersRoutines.upcomingEmptyBody'],
  scheduled: [
    'ui.train.remindersRoutines.scheduledEmptyTitle',
    'ui.train.remindersRoutines.scheduledEmptyBody',
  ],
  history: ['ui.train.remindersRoutines.historyEmptyTitle', 'ui.train.remindersRoutines.historyEmptyBody'],
} satisfies Record<Tab, [TextKey, TextKey]>;

function Nothing({ of, onAdd }: { of: Tab; onAdd?: () => void }) {
  const translate = useTranslate();
  const [title, subtitle] = NOTHING[of];
  return (
    <EmptyState
      title={translate(title)}
      subtitle={translate(subtitle)}
      {...(onAdd && {
        actionLabel: translate('ui.train.remindersRoutines.addReminder'),
        onAction: onAdd,
      })}
    />
  );
}

function Recommendation({ onAdd }: { onAdd: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.recommendation}>
      <View style={styles.eyebrow}>
        <Icon name="sparkles" size={16} color={colors.aiText} />
        <Eyebrow color={colors.aiText}>
          {translate('ui.train.remindersRoutines.recommendationEyebrow')}
        </Eyebrow>
      </View>
      <Text style={styles.body}>{translate('ui.train.remindersRoutines.recommendationBody')}</Text>
      <Button
        size="compact"
        variant="secondary"
        label={translate('ui.train.remindersRoutines.addWorkoutReminder')}
        onPress={onAdd}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
    count: { ...typography.meta, color: colors.textMuted },
    list: { gap: spacing.xs },
    recommendation: { gap: 12 },
    eyebrow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    body: { ...typography.body, color: colors.textSecondary },
  }),
);
