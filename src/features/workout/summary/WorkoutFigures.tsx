import { StyleSheet, View } from 'react-native';
import type { SessionSummary } from '../../../api/training/workoutSessions';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { useTranslate } from '../../../i18n/useTranslate';
import { kgToDisplay } from '../../../lib/measures/weight';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Icon, type IconName } from '../../../ui/Icon';
import { Grid } from '../../../ui/layout/Grid';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { durationText, insightText, phaseFigures, phaseName, volumeText } from './workoutSummary';

type WorkoutFiguresProps = { summary: SessionSummary; onPlanRecovery: () => void };

export function WorkoutFigures({ summary, onPlanRecovery }: WorkoutFiguresProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { data: settings } = useWorkoutSettings();
  const unit = settings?.weightUnit ?? 'kg';
  const { durationMinutes, totalVolumeKg, totalSets, newPersonalRecords, phases, trainingStreak } = summary;
  const { currentStreak, longestStreak } = trainingStreak;
  return (
    <>
      {/* Else the weight of a workout would be cut. */}
      <Grid minItemWidth={80}>
        <Tile
          caption={translate('ui.train.workoutComplete.tileDuration')}
          value={durationText(durationMinutes)}
        />
        <Tile
          caption={translate('ui.train.workoutComplete.tileVolume')}
          value={volumeText(totalVolumeKg, unit)}
        />
        <Tile caption={translate('ui.train.workoutComplete.tileSets')} value={String(totalSets)} />
      </Grid>

      <SectionHeader title={translate('ui.train.workoutComplete.prHeading')} />
      {newPersonalRecords.map(({ exerciseId, exerciseName, weightKg, reps }) => (
        <IconCard
          key={exerciseId}
          icon="trophy"
          color={colors.warningText}
          title={translate('ui.train.workoutComplete.prItem', { exercise: exerciseName })}
          text={
            weightKg
              ? translate('ui.train.workoutComplete.prDetail', {
                  weight: kgToDisplay(weightKg, unit),
                  unit,
                  reps,
                })
              : translate('ui.lib.lastLoad.reps', { count: reps })
          }
        />
      ))}
      {newPersonalRecords.length === 0 && (
        <IconCard icon="trophy" color={colors.textMuted} text={translate('ui.train.workoutComplete.noPr')} />
      )}

      <SectionHeader title={translate('ui.train.workoutComplete.hrHeading')} />
      <Card style={styles.zones}>
        <View aria-hidden style={styles.bars}>
          {ZONES.map((zone) => (
            <View key={zone} style={styles.bar} />
          ))}
        </View>
        <Text style={styles.text}>{translate('ui.train.workoutComplete.hrEmpty')}</Text>
      </Card>

      {phases.length > 0 && (
        <>
          <SectionHeader title={translate('ui.train.workoutComplete.phaseHeading')} />
          {phases.map((figures, index) => (
            <Card key={figures.phase} style={styles.phase}>
              <Text style={styles.phaseName}>{`${index + 1}. ${phaseName(figures.phase)}`}</Text>
              <Text style={styles.text}>{phaseFigures(figures, unit)}</Text>
            </Card>
          ))}
        </>
      )}

      {currentStreak > 0 && (
        <IconCard
          icon="flame"
          color={colors.orange}
          text={translate('ui.train.workoutComplete.streak', {
            count: currentStreak,
            longest: longestStreak,
          })}
        />
      )}

      <Card style={styles.insight}>
        <Eyebrow color={colors.aiText}>{translate('ui.train.workoutComplete.insightEyebrow')}</Eyebrow>
        <Text style={styles.insightText}>{insightText(summary)}</Text>
        <Button
          variant="secondary"
          size="compact"
          label={translate('ui.train.workoutComplete.scheduleRecovery')}
          onPress={onPlanRecovery}
        />
      </Card>
    </>
  );
}

const ZONES = [1, 2, 3, 4, 5];

const Tile = ({ caption, value }: { caption: string; value: string }) => {
  const styles = useStyles();
  return (
    <Card style={styles.tile}>
      <FittedText style={styles.caption}>{caption}</FittedText>
      {/* Big enough as it is: a third of a small screen has no room for much more. */}
      <FittedText maxFontSizeMultiplier={1.15} style={styles.figure}>
        {value}
      </FittedText>
    </Card>
  );
};

type IconCardProps = { icon: IconName; color: string; title?: string; text: string };

const IconCard = ({ icon, color, title, text }: IconCardProps) => {
  const styles = useStyles();
  return (
    <Card style={styles.iconCard}>
      <Icon name={icon} size={22} color={color} />
      <View style={styles.lines}>
        {title && <Text style={styles.phaseName}>{title}</Text>}
        <Text style={styles.text}>{text}</Text>
      </View>
    </Card>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: { flexGrow: 1, gap: spacing.xs, paddingHorizontal: 10 },
    caption: { ...typography.caption, color: colors.textSecondary },
    figure: { fontFamily: fonts.displayBold, fontSize: 22, lineHeight: 28, color: colors.textPrimary },
    iconCard: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1, gap: 2 },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    zones: { gap: 12 },
    bars: { flexDirection: 'row', gap: spacing.xs },
    bar: { flex: 1, height: 10, borderRadius: radius.pill, backgroundColor: colors.surfaceHigh },
    phase: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    phaseName: { ...typography.label, fontSize: 15, flexShrink: 1, color: colors.textPrimary },
    insight: {
      alignItems: 'flex-start',
      gap: 12,
      borderWidth: 1,
      borderColor: colors.aiBorder,
      backgroundColor: colors.aiSurface,
    },
    insightText: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
