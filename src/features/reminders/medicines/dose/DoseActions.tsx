import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DueDose, Medication } from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { MEDICINE_SNOOZE_MINUTES } from '../../alerts/logDoseWithReminder';
import { isUpcoming } from '../dueStatus';
import type { DosePhase } from './dosePhase';
import { type DoseEntry, useDoseEntry } from './useDoseEntry';

type DoseActionsProps = { dose: DueDose; medication: Medication; phase: DosePhase; onDone: () => void };

/** What the member can say of a dose where it stands. One entry at a time: the others wait for its answer. */
export function DoseActions({ dose, medication, phase, onDone }: DoseActionsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isCorrecting, setIsCorrecting] = useState(false);
  const { enter, underWay } = useDoseEntry(dose, medication, () => setIsCorrecting(false));
  const isBusy = underWay !== null;
  const entry = (value: DoseEntry) => ({
    disabled: isBusy && underWay !== value,
    onPress: () => {
      if (!isBusy) enter(value);
    },
  });
  const take = (
    <Button
      {...entry('taken')}
      label={translate('ui.more.medicineOccurrence.markAsTaken')}
      loading={underWay === 'taken'}
    />
  );

  if (phase === 'due') {
    return (
      <View style={styles.actions}>
        <Button
          {...entry('skipped')}
          variant="secondary"
          disabled={isBusy}
          label={translate('ui.more.medicineOccurrence.skipReminder')}
        />
        {take}
        {/* It would ring for a dose that isn't due yet. */}
        {!isUpcoming(dose) && (
          <Button
            {...entry('snoozed')}
            variant="secondary"
            disabled={isBusy}
            label={translate('ui.more.medicineOccurrence.snoozeFor', { minutes: MEDICINE_SNOOZE_MINUTES })}
          />
        )}
      </View>
    );
  }
  if (phase === 'snoozed') {
    return (
      <View style={styles.actions}>
        {take}
        <Button
          {...entry('clear')}
          variant="secondary"
          label={translate('ui.more.medicineOccurrence.undoSnooze')}
          loading={underWay === 'clear'}
        />
      </View>
    );
  }
  const other = phase === 'taken' ? 'skipped' : 'taken';
  return (
    <View style={styles.actions}>
      <Button label={translate('ui.more.medicineOccurrence.done')} disabled={isBusy} onPress={onDone} />
      <Button
        variant="secondary"
        label={translate('ui.more.medicineOccurrence.correctEntry')}
        disabled={isBusy}
        onPress={() => setIsCorrecting(!isCorrecting)}
      />
      {isCorrecting && (
        <>
          <Text style={styles.question}>{translate('ui.more.medicineOccurrence.whatHappened')}</Text>
          <Button
            {...entry(other)}
            variant="secondary"
            label={
              other === 'skipped'
                ? translate('ui.more.medicineOccurrence.changeToSkipped')
                : translate('ui.more.medicineOccurrence.changeToTaken')
            }
            loading={underWay === other}
          />
          {/* One that is closed since it was taken at another time has no entry of its own. */}
          {dose.loggedAt && (
            <Button
              {...entry('clear')}
              variant="secondary"
              label={translate('ui.more.medicineOccurrence.clearEntry')}
              loading={underWay === 'clear'}
            />
          )}
        </>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    actions: { gap: spacing.sm },
    question: { ...typography.body, color: colors.textSecondary },
  }),
);
