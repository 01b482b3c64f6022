import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { monthAfter, monthOf } from '../../lib/dates/months';
import type { RecoverRoutes } from '../../navigation/tabRoutes';
import { Button } from '../../ui/buttons/Button';
import { Card } from '../../ui/cards/Card';
import { CircleButton } from '../../ui/recover/CircleButton';
import { RecoverShell } from '../../ui/recover/RecoverShell';
import { SkeletonCard } from '../../ui/screen/SkeletonCard';
import { Heading } from '../../ui/text/Heading';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography } from '../../ui/theme/theme';
import { CycleHero } from './CycleHero';
import { CycleLogSheet } from './CycleLogSheet';
import { CycleAverages, CycleDoctorNote, CyclePrivacyLine, CycleTrainingNote } from './CycleNotes';
import { CycleSetupView } from './CycleSetupView';
import { CycleCalendar } from './calendar/CycleCalendar';
import { CycleLegend } from './calendar/CycleLegend';
import { withDay } from './diary/cycleDoc';
import { type UseCycleResult, useCycle } from './diary/useCycle';
import { useDeleteDiary } from './useDeleteDiary';
import { useLeaveWhenRefused } from './useLeaveWhenRefused';

const MONTHS_AHEAD = 3;

/** The one page on which a member reads and fills her diary. */
export function CycleScreen() {
  const cycle = useCycle();
  const translate = useTranslate();
  const navigation =
    useNavigation<NativeStackNavigationProp<Pick<RecoverRoutes, 'Cycle' | 'CycleSettings'>>>();
  const { status, refused, setUp } = cycle;

  useLeaveWhenRefused(refused);

  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  if (status === 'ready' && !setUp) return <CycleSetupView onBack={goBack} />;
  return (
    <RecoverShell
      title={translate('ui.cycle.title')}
      onBack={goBack}
      right={
        status === 'ready' && (
          <CircleButton
            icon="settings"
            label={translate('ui.cycle.settings.title')}
            onPress={() => navigation.navigate('CycleSettings')}
          />
        )
      }
    >
      {status === 'ready' ? (
        <Diary cycle={cycle} />
      ) : status === 'unreadable' ? (
        <UnreadableCard onRetry={cycle.reload} />
      ) : (
        <SkeletonCard lines={4} />
      )}
    </RecoverShell>
  );
}

function Diary({ cycle: { doc, summary, today, lastDay, update } }: { cycle: UseCycleResult }) {
  const [month, setMonth] = useState(() => monthOf(today));
  const [openDay, setOpenDay] = useState<string | null>(null);
  const predicted = useMemo(() => new Set(summary.predictedDays), [summary.predictedDays]);
  const logOfToday = doc.days[today];
  return (
    <>
      <CycleHero summary={summary} loggedToday={!!logOfToday} onLog={() => setOpenDay(today)} />
      <CycleTrainingNote log={logOfToday} />
      <CycleDoctorNote summary={summary} />
      <Card style={styles.calendar}>
        <CycleCalendar
          month={month}
          onMonth={setMonth}
          lastMonth={monthAfter(monthOf(today), MONTHS_AHEAD)}
          today={today}
          days={doc.days}
          predicted={predicted}
          onSelectDay={setOpenDay}
        />
        <CycleLegend />
      </Card>
      <CycleAverages summary={summary} />
      <CyclePrivacyLine />
      <CycleLogSheet
        day={openDay}
        today={today}
        log={openDay ? doc.days[openDay] : undefined}
        onClose={() => setOpenDay(null)}
        onSave={(day, log) => update((current) => withDay(current, day, log, lastDay))}
      />
    </>
  );
}

function UnreadableCard({ onRetry }: { onRetry: () => void }) {
  const textStyles = useTextStyles();
  const translate = useTranslate();
  const { askToDelete, deleting } = useDeleteDiary();
  return (
    <Card style={styles.unreadable}>
      <Heading>{translate('ui.cycle.unreadable.title')}</Heading>
      <Text style={textStyles.body}>{translate('ui.cycle.unreadable.body')}</Text>
      <Button label={translate('ui.cycle.unreadable.retry')} onPress={onRetry} />
      <Button
        variant="text"
        label={translate('ui.cycle.unreadable.startAgain')}
        loading={deleting}
        onPress={askToDelete}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  // Seven days need the whole width of a narrow phone.
  calendar: { gap: spacing.md, paddingHorizontal: spacing.sm },
  unreadable: { gap: spacing.sm + spacing.xs },
});

const useTextStyles = themed((colors) =>
  StyleSheet.create({
    body: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
