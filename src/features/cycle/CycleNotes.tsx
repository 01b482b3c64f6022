import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { Card } from '../../ui/cards/Card';
import { Icon, type IconName } from '../../ui/Icon';
import { Heading } from '../../ui/text/Heading';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../ui/theme/theme';
import type { CycleDayLog } from './diary/cycleDoc';
import { type CycleSummary, hasAverages, trainingNote } from './diary/cycleSummary';

const TRAINING_NOTE = { cramps: 'ui.cycle.note.cramps', general: 'ui.cycle.note.general' } as const;

/** For a day on which the member has symptoms. */
export function CycleTrainingNote({ log }: { log: CycleDayLog | undefined }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const note = trainingNote(log);
  return note ? (
    <Card>
      <NoteRow icon="dumbbell" tint={colors.tertiary}>
        <Text style={styles.text}>{translate(TRAINING_NOTE[note])}</Text>
      </NoteRow>
    </Card>
  ) : null;
}

export function CycleDoctorNote({ summary: { doctor } }: { summary: CycleSummary }) {
  const styles = useStyles();
  const translate = useTranslate();
  const lines = [
    doctor.noPeriodDays !== null && translate('ui.cycle.doctor.noPeriod', { days: doctor.noPeriodDays }),
    doctor.cycleLengths && translate('ui.cycle.doctor.lengths'),
    doctor.heavyDays !== null && translate('ui.cycle.doctor.heavy', { days: doctor.heavyDays }),
  ].filter((line) => line !== false);
  return lines.length ? (
    <Card variant="outlined" style={styles.card}>
      <Heading>{translate('ui.cycle.doctor.title')}</Heading>
      {lines.map((line) => (
        <Text key={line} style={styles.text}>
          {line}
        </Text>
      ))}
    </Card>
  ) : null;
}

export function CycleAverages({ summary }: { summary: CycleSummary }) {
  const styles = useStyles();
  const translate = useTranslate();
  const days = (count: number) => translate('ui.cycle.averages.days', { count });
  const { avgCycle, avgPeriod, shortest, longest } = summary;
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.cycle.averages.title')}</Heading>
      {hasAverages(summary) && avgCycle !== null ? (
        <>
          <View style={styles.tiles}>
            <Tile label={translate('ui.cycle.averages.cycle')} value={days(avgCycle)} />
            {avgPeriod !== null && (
              <Tile label={translate('ui.cycle.averages.period')} value={days(avgPeriod)} />
            )}
          </View>
          <Text style={styles.text}>
            {translate('ui.cycle.averages.range', { min: shortest, max: longest })}
          </Text>
        </>
      ) : (
        <>
          <Text style={styles.strong}>{translate('ui.cycle.status.noPrediction')}</Text>
          <Text style={styles.text}>{translate('ui.cycle.averages.needTwo')}</Text>
        </>
      )}
    </Card>
  );
}

export function CyclePrivacyLine() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <NoteRow icon="lock" tint={colors.textMuted}>
      <Text style={styles.small}>
        {`${translate('ui.cycle.status.privacy', { brand: BRAND_NAME })} ${translate('ui.cycle.status.estimate')}`}
      </Text>
    </NoteRow>
  );
}

function NoteRow({ icon, tint, children }: { icon: IconName; tint: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Icon name={icon} color={tint} />
      <View style={styles.rowText}>{children}</View>
    </View>
  );
}

function Tile({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View accessible role="img" aria-label={`${label}: ${value}`} style={styles.tile}>
      <Text style={styles.small}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    strong: { ...typography.label, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    small: { ...typography.meta, color: colors.textMuted },
    row: { flexDirection: 'row', gap: spacing.sm + spacing.xs },
    rowText: { flex: 1 },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
    tile: { flexGrow: 1, flexBasis: 120, gap: 2 },
    value: { ...typography.h2, color: colors.textPrimary },
  }),
);
