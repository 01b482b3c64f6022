import { StyleSheet, View } from 'react-native';
import type { DueDose, Medication } from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import {
  formatClockTz,
  formatLongDate,
  formatScheduledStamp,
  formatStamp,
} from '../../../../lib/dates/englishDates';
import { clock } from '../../../../platform/clock';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { isMarkMeant } from '../../alerts/earlyDoses';
import { dueStatusLabel } from '../dueStatus';
import type { DosePhase } from './dosePhase';

/** Where the dose stands; a screen reader hears it when that changes. */
export function DoseStatusCard({ dose, phase }: { dose: DueDose; phase: DosePhase }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { scheduledFor, loggedAt, snoozedUntil } = dose;
  const recorded = loggedAt && (
    <Fact label={translate('ui.more.medicineOccurrence.recordedAt')} value={formatStamp(loggedAt)} />
  );
  const facts = {
    due: () => (
      <>
        <Text style={styles.title}>{`${dueStatusLabel(dose)} · ${formatClockTz(scheduledFor)}`}</Text>
        <Text style={styles.note}>
          {translate('ui.more.medicineOccurrence.notLoggedYet', { date: formatLongDate(scheduledFor) })}
        </Text>
      </>
    ),
    snoozed: () => (
      <>
        <Text style={styles.title}>{translate('ui.more.medicineOccurrence.snoozedStatus')}</Text>
        {loggedAt && (
          <Fact label={translate('ui.more.medicineOccurrence.snoozedAt')} value={formatStamp(loggedAt)} />
        )}
        {snoozedUntil && (
          <Fact
            label={translate('ui.more.medicineOccurrence.remindAgain')}
            value={formatStamp(snoozedUntil)}
          />
        )}
      </>
    ),
    taken: () => (
      <>
        <Text style={styles.title}>{translate('ui.more.medicineOccurrence.takenStatus')}</Text>
        {recorded}
        {(isMarkMeant(dose) || Date.parse(scheduledFor) <= clock.now().getTime()) && (
          <Text style={styles.note}>{translate('ui.more.medicineOccurrence.takenNote')}</Text>
        )}
      </>
    ),
    skipped: () => (
      <>
        <Text style={styles.title}>
          {loggedAt ? translate('ui.more.medicineOccurrence.skippedStatus') : dueStatusLabel(dose)}
        </Text>
        {recorded}
        <Text style={styles.note}>{translate('ui.more.medicineOccurrence.skippedNote')}</Text>
      </>
    ),
  };
  return (
    <Card aria-live="polite" style={styles.card}>
      {facts[phase]()}
    </Card>
  );
}

/** The medicine in the member's own words. */
export function MedicineFacts({
  medication,
  scheduledFor,
}: {
  medication: Medication;
  scheduledFor: string;
}) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, dosage } = medication;
  return (
    <Card style={styles.card}>
      <Text style={styles.caption}>{translate('ui.more.medicineOccurrence.userEnteredReminder')}</Text>
      <Heading>{name}</Heading>
      {dosage ? <Text style={styles.dosage}>{dosage}</Text> : null}
      <Text style={styles.note}>
        {dosage
          ? translate('ui.more.medicineOccurrence.doseAsEntered')
          : translate('ui.more.medicineOccurrence.noDose')}
      </Text>
      <Fact
        label={translate('ui.more.medicineOccurrence.scheduled')}
        value={formatScheduledStamp(scheduledFor)}
      />
    </Card>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.fact}>
      <Text style={styles.note}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    caption: { ...typography.caption, color: colors.textSecondary },
    title: { ...typography.h3, color: colors.textPrimary },
    dosage: { ...typography.body, color: colors.textPrimary },
    note: { ...typography.bodySmall, color: colors.textSecondary },
    // With larger text the value goes below its label.
    fact: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    value: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
