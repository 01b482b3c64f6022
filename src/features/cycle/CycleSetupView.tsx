import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { addDays } from '../../lib/dates/calendarDates';
import { monthOf } from '../../lib/dates/months';
import { Button, wordsAtEnd } from '../../ui/buttons/Button';
import { Card } from '../../ui/cards/Card';
import { useToast } from '../../ui/dialogs/ToastProvider';
import { Chip } from '../../ui/fields/Chip';
import { Stepper } from '../../ui/pickers/Stepper';
import { WizardLayout } from '../../ui/screen/WizardLayout';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography } from '../../ui/theme/theme';
import { CycleBackupSheet } from './backup/CycleBackupSheet';
import { CycleCalendar } from './calendar/CycleCalendar';
import { type CycleDays, USUAL_CYCLE, USUAL_PERIOD, withDay } from './diary/cycleDoc';
import { useCycle } from './diary/useCycle';

const PAGES = 3;
/** Most last periods began in the month of this day. */
const DAYS_BACK = 14;
const NO_DAYS: CycleDays = {};

/** The first questions, each of which can be left open. */
export function CycleSetupView({ onBack }: { onBack: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const { today, lastDay, update } = useCycle();
  const [page, setPage] = useState(1);
  const [month, setMonth] = useState(() => monthOf(addDays(today, -DAYS_BACK)));
  const [start, setStart] = useState<string | null>(null);
  const [startNotSure, setStartNotSure] = useState(false);
  const [cycleLength, setCycleLength] = useState(USUAL_CYCLE.start);
  const [cycleNotSure, setCycleNotSure] = useState(false);
  const [periodLength, setPeriodLength] = useState(USUAL_PERIOD.start);
  const [periodNotSure, setPeriodNotSure] = useState(false);
  const [saving, setSaving] = useState(false);
  const [restoring, setRestoring] = useState(false);

  // The phone's own back would otherwise leave the questions and forget the answers.
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        if (page > 1) setPage(page - 1);
        return page > 1;
      });
      return () => subscription.remove();
    }, [page]),
  );

  const finish = async ({ skip }: { skip: boolean }) => {
    setSaving(true);
    const saved = await update((doc) => {
      const setup = {
        done: true,
        usualCycle: skip || cycleNotSure ? null : cycleLength,
        usualPeriod: skip || periodNotSure ? null : periodLength,
      };
      return skip || !start
        ? { ...doc, setup }
        : withDay({ ...doc, setup }, start, { period: true }, lastDay);
    });
    setSaving(false);
    if (!saved) toast.show(translate('ui.cycle.log.saveError'), 'error');
  };

  const skip = (
    <Button
      variant="text"
      size="compact"
      label={translate('ui.cycle.setup.skip')}
      disabled={saving}
      onPress={() => finish({ skip: true })}
      style={wordsAtEnd}
    />
  );

  if (page === 1) {
    return (
      <WizardLayout
        step={1}
        total={PAGES}
        title={translate('ui.cycle.setup.step1Title')}
        onBack={onBack}
        onNext={() => setPage(2)}
        nextDisabled={!start && !startNotSure}
      >
        <Text style={styles.privacy}>{translate('ui.cycle.setup.privacy', { brand: BRAND_NAME })}</Text>
        <Card style={styles.calendar}>
          <CycleCalendar
            month={month}
            onMonth={setMonth}
            lastMonth={monthOf(today)}
            today={today}
            days={NO_DAYS}
            selected={start}
            onSelectDay={(date) => {
              setStart(date);
              setStartNotSure(false);
            }}
          />
        </Card>
        <Choices>
          <NotSure
            selected={startNotSure}
            onPress={() => {
              setStartNotSure(!startNotSure);
              setStart(null);
            }}
          />
          {skip}
        </Choices>
        <Button
          variant="text"
          size="compact"
          label={translate('ui.cycle.backup.restoreAction')}
          disabled={saving}
          onPress={() => setRestoring(true)}
        />
        <CycleBackupSheet mode={restoring ? 'restore' : null} onClose={() => setRestoring(false)} />
      </WizardLayout>
    );
  }
  if (page === 2) {
    return (
      <WizardLayout
        step={2}
        total={PAGES}
        title={translate('ui.cycle.setup.step2Title')}
        subtitle={translate('ui.cycle.setup.step2Body')}
        onBack={() => setPage(1)}
        onNext={() => setPage(3)}
      >
        {!cycleNotSure && (
          <Stepper
            label={translate('ui.cycle.setup.cycleLength')}
            unit={translate('ui.cycle.setup.days', { count: cycleLength })}
            min={USUAL_CYCLE.min}
            max={USUAL_CYCLE.max}
            value={cycleLength}
            onChange={setCycleLength}
          />
        )}
        <Choices>
          <NotSure selected={cycleNotSure} onPress={() => setCycleNotSure(!cycleNotSure)} />
          {skip}
        </Choices>
      </WizardLayout>
    );
  }
  return (
    <WizardLayout
      step={3}
      total={PAGES}
      title={translate('ui.cycle.setup.step3Title')}
      subtitle={translate('ui.cycle.status.estimate')}
      onBack={() => setPage(2)}
      onNext={() => finish({ skip: false })}
      nextLabel={translate('ui.cycle.setup.finish')}
      nextLoading={saving}
    >
      {!periodNotSure && (
        <Stepper
          label={translate('ui.cycle.setup.periodLength')}
          unit={translate('ui.cycle.setup.days', { count: periodLength })}
          min={USUAL_PERIOD.min}
          max={USUAL_PERIOD.max}
          value={periodLength}
          onChange={setPeriodLength}
        />
      )}
      <Choices>
        <NotSure selected={periodNotSure} onPress={() => setPeriodNotSure(!periodNotSure)} />
      </Choices>
    </WizardLayout>
  );
}

function Choices({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={styles.choices}>{children}</View>;
}

function NotSure({ selected, onPress }: { selected: boolean; onPress: () => void }) {
  const translate = useTranslate();
  return <Chip label={translate('ui.cycle.setup.notSure')} selected={selected} onPress={onPress} />;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    privacy: { ...typography.bodySmall, color: colors.textSecondary },
    calendar: { paddingHorizontal: spacing.sm },
    choices: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
  }),
);
