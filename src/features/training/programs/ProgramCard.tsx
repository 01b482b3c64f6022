import { StyleSheet, View } from 'react-native';
import type { MyProgramEntry } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { IconButton } from '../../../ui/buttons/IconButton';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { percentDone, placeInProgram } from './followedProgram';

type ProgramCardProps = { entry: MyProgramEntry; onOpen: () => void; onStop: () => void };

export function ProgramCard({ entry, onOpen, onStop }: ProgramCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name } = entry.program;
  const isCompleted = entry.status === 'completed';
  const place = placeInProgram(entry);
  const percent = percentDone(entry);
  const color = isCompleted ? colors.successText : colors.accentText;
  return (
    <View style={styles.card}>
      <PressSurface
        aria-label={translate(`ui.train.myPrograms.${isCompleted ? 'cardA11yCompleted' : 'cardA11yActive'}`, {
          name,
          percent,
        })}
        onPress={onOpen}
        radius={radius.card}
        pressedOpacity={0.85}
        contentStyle={styles.content}
      >
        <View style={styles.head}>
          <View style={[styles.tile, { backgroundColor: isCompleted ? colors.success : colors.accent }]}>
            <Icon name={isCompleted ? 'check' : 'dumbbell'} color={colors.textOnAccent} />
          </View>
          <View style={styles.lines}>
            <ListName style={styles.name}>{name}</ListName>
            <Text style={styles.place}>{place}</Text>
            {!isCompleted && <Pill tone="accent" label={translate('ui.train.myPrograms.active')} />}
          </View>
        </View>
        <View style={styles.progress}>
          <Text style={styles.progressLabel}>
            {translate(`ui.train.myPrograms.${isCompleted ? 'completed' : 'overallProgress'}`)}
          </Text>
          <Text style={[styles.percent, { color }]}>{percent}%</Text>
        </View>
        <ProgressBar progress={percent / 100} color={isCompleted ? colors.success : undefined} />
      </PressSurface>
      <IconButton
        icon="x"
        variant="plain"
        accessibilityLabel={translate(`ui.train.stopProgram.${isCompleted ? 'removeA11y' : 'stopA11y'}`, {
          name,
        })}
        onPress={onStop}
        style={styles.close}
      />
    </View>
  );
}

const CLOSE = 40;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { borderRadius: radius.card, backgroundColor: colors.surface },
    content: { gap: 12, padding: spacing.md },
    // Leaves the corner to the button that lies over it: buttons can't stand within one another.
    head: { flexDirection: 'row', gap: 12, paddingRight: CLOSE },
    close: { position: 'absolute', top: spacing.sm, right: spacing.sm },
    tile: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    lines: { flex: 1, gap: spacing.xs },
    name: { ...typography.h3, color: colors.textPrimary },
    place: { ...typography.meta, color: colors.textSecondary },
    progress: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
    progressLabel: { ...typography.meta, color: colors.textSecondary },
    percent: { fontFamily: fonts.bodySemi, fontSize: 14 },
  }),
);
