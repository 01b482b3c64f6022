import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ProgramProgress } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Icon, type IconName } from '../../../ui/Icon';
import { Grid } from '../../../ui/layout/Grid';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { type SummaryRow as Row, summaryRows, weightLost } from './programSummary';

type FinishedProgramProps = { progress: ProgramProgress; onOpenProgram: (programId: string) => void };

export function FinishedProgram({ progress, onOpenProgram }: FinishedProgramProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { name, durationWeeks } = progress.program;
  const lost = weightLost(progress, units);
  return (
    <>
      <View style={styles.heading}>
        <Heading size="h1">{translate('ui.train.programCompletion.programCompleted')}</Heading>
        <Text style={styles.name}>
          {translate('ui.train.programCompletion.nameWeeks', { name, count: durationWeeks })}
        </Text>
      </View>
      <SectionHeader title={translate('ui.train.programCompletion.summaryTitle')} />
      <Card style={styles.rows}>
        {summaryRows(progress, units).map((row) => (
          <SummaryRow key={row.label} row={row} />
        ))}
      </Card>
      <SectionHeader title={translate('ui.train.programCompletion.milestonesTitle')} />
      {/* The longest word fits, and three of them into the narrowest phone. */}
      <Grid minItemWidth={100}>
        <Milestone
          icon="calendar"
          label={translate('ui.train.programCompletion.weekProgram', { weeks: durationWeeks })}
        />
        <Milestone icon="check" label={translate('ui.train.programCompletion.programCompleted')} />
        {lost !== null && (
          <Milestone
            icon="scale"
            label={translate('ui.train.programCompletion.amountLost', { amount: lost, unit: units.wtUnit })}
          />
        )}
      </Grid>
      <WhatNext next={progress.nextProgram} onOpenProgram={onOpenProgram} />
      <TimelineLink />
    </>
  );
}

function SummaryRow({ row: { label, value, change } }: { row: Row }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.lines}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
      {change && <Pill tone={change.isGood ? 'success' : 'accent'} label={change.text} />}
    </View>
  );
}

function Milestone({ icon, label }: { icon: IconName; label: string }) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <Card style={styles.milestone}>
      <Icon name={icon} color={colors.accentText} />
      <Text style={styles.milestoneLabel}>{label}</Text>
    </Card>
  );
}

type WhatNextProps = { next: ProgramProgress['nextProgram'] } & Pick<FinishedProgramProps, 'onOpenProgram'>;

function WhatNext({ next, onOpenProgram }: WhatNextProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const openCoaches = () =>
    dispatch(
      COACH_BROWSING_ENABLED
        ? openInTab('More', 'CoachDiscovery', { serviceType: 'fitness' })
        : openInTab('More', 'RequestGuidance'),
    );
  return (
    <Card style={styles.next}>
      <View style={styles.nextLabel}>
        <Icon name="sparkles" size={16} color={colors.aiText} />
        <Text style={styles.recommendation}>
          {translate('ui.train.programCompletion.recommendationLabel', { brand: BRAND_NAME.toUpperCase() })}
        </Text>
      </View>
      <Text style={styles.nextText}>
        {next
          ? translate('ui.train.programCompletion.recommendNext', {
              name: next.name,
              count: next.durationWeeks,
            })
          : translate('ui.train.programCompletion.noNext')}
      </Text>
      {next && (
        <Button
          label={translate('ui.train.programCompletion.viewProgram')}
          onPress={() => onOpenProgram(next.id)}
        />
      )}
      <Button
        variant={next ? 'outlined' : 'primary'}
        label={translate('ui.train.programCompletion.findCoach')}
        onPress={openCoaches}
      />
    </Card>
  );
}

function TimelineLink() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <PressSurface
      role="link"
      aria-label={translate('ui.train.programCompletion.openTimeline')}
      onPress={() => dispatch(openInTab('More', 'TimelineOverview'))}
      radius={radius.pill}
      pressedOpacity={0.7}
      style={styles.timeline}
      contentStyle={styles.timelineContent}
    >
      <Icon name="clock" size={16} color={colors.accentText} />
      <Text style={styles.timelineLabel}>{translate('ui.train.programCompletion.addedToTimeline')}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heading: { gap: spacing.xs },
    name: { ...typography.body, color: colors.textSecondary },
    rows: { gap: spacing.md },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    lines: { flex: 1, gap: 2 },
    label: { ...typography.h3, color: colors.textPrimary },
    value: { ...typography.meta, color: colors.textSecondary },
    milestone: { flexGrow: 1, alignItems: 'center', gap: spacing.sm, padding: 12 },
    milestoneLabel: { ...typography.caption, color: colors.textPrimary, textAlign: 'center' },
    next: { gap: 12, borderWidth: 1, borderColor: colors.aiBorder, backgroundColor: colors.aiSurface },
    nextLabel: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    recommendation: { ...typography.caption, flex: 1, fontFamily: fonts.bodySemi, color: colors.aiText },
    nextText: { ...typography.body, color: colors.textPrimary },
    timeline: { alignSelf: 'center', minHeight: touch.min },
    timelineContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: spacing.md,
    },
    timelineLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
