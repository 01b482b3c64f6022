import { StyleSheet } from 'react-native';
import type { SetLog } from '../../../../api/training/workoutSessions';
import { useTranslate } from '../../../../i18n/useTranslate';
import { kgToDisplay, type WeightUnit } from '../../../../lib/measures/weight';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { loggedTime } from '../../../workout/exerciseTargets';
import type { ExerciseSetGroup } from './exerciseSetGroups';

type SetGroupCardProps = { group: ExerciseSetGroup; unit: WeightUnit; onEdit: (set: SetLog) => void };

export function SetGroupCard({ group, unit, onEdit }: SetGroupCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const name = group.name ?? translate('ui.train.sessionSets.exerciseRemoved');
  return (
    <Card role="group" aria-label={name}>
      <Heading style={styles.title}>{name}</Heading>
      {group.sets.map((set) => (
        <SetRow key={set.id} set={set} unit={unit} onEdit={() => onEdit(set)} />
      ))}
    </Card>
  );
}

function SetRow({ set, unit, onEdit }: { set: SetLog; unit: WeightUnit; onEdit: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { setNumber: number, reps, weightKg } = set;
  const time = loggedTime(set, translate);
  const amount = { number, count: reps, reps, time };
  const line =
    weightKg === null
      ? translate(time ? 'ui.train.sessionSets.setLineTime' : 'ui.train.sessionSets.setLine', amount)
      : translate(time ? 'ui.train.sessionSets.setLineTimeWeight' : 'ui.train.sessionSets.setLineWeight', {
          ...amount,
          weight: kgToDisplay(weightKg, unit),
          unit,
        });
  return (
    <PressSurface
      aria-label={translate('ui.train.sessionSets.editSetA11y', { number })}
      onPress={onEdit}
      radius={radius.sm}
      ringOffset={-2}
      pressedOpacity={0.7}
      contentStyle={styles.row}
    >
      <Text style={styles.line}>{line}</Text>
      <Text style={styles.edit}>{translate('ui.train.sessionSets.edit')}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { marginBottom: spacing.xs },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: touch.min,
      paddingVertical: spacing.xs,
    },
    line: { ...typography.body, flex: 1, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    edit: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
