import { StyleSheet, View } from 'react-native';
import type { Routine } from '../../../api/training/routines';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { restOfLine, spacing, themed, typography } from '../../../ui/theme/theme';

const PREVIEWED = 4;

type RoutineCardProps = {
  routine: Routine;
  starting: boolean;
  /** False while any routine is being started. */
  canStart: boolean;
  onStart: () => void;
  onEdit: () => void;
  onDelete: () => void;
};

export function RoutineCard({ routine, starting, canStart, onStart, onEdit, onDelete }: RoutineCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, notes, exercises } = routine;
  const count = exercises.length;
  return (
    // The same buttons stand on every card. Not every screen reader names the card that they belong to.
    <Card role="group" aria-label={name} style={styles.card}>
      <View style={styles.head}>
        <Heading size="h2" style={styles.name}>
          {name}
        </Heading>
        <Pill tone="accent" label={translate('ui.train.routines.exerciseCount', { count })} />
      </View>
      {notes ? <Text style={styles.notes}>{notes}</Text> : null}
      {count > 0 && (
        <View>
          {exercises.slice(0, PREVIEWED).map((row) => (
            <Text key={row.id} style={styles.line}>
              {`${row.exerciseName} · ${row.targetSets} x ${row.targetReps}`}
            </Text>
          ))}
          {count > PREVIEWED && (
            <Text style={styles.line}>
              {translate('ui.train.routines.more', { total: count - PREVIEWED })}
            </Text>
          )}
        </View>
      )}
      <Button
        label={translate('ui.train.routines.start')}
        accessibilityHint={name}
        loading={starting}
        disabled={count === 0 || (!canStart && !starting)}
        onPress={onStart}
      />
      {count === 0 && <Text style={styles.line}>{translate('ui.train.routines.needExercise')}</Text>}
      <View style={styles.actions}>
        <Button
          variant="secondary"
          label={translate('ui.train.routines.edit')}
          accessibilityHint={name}
          onPress={onEdit}
          style={styles.action}
        />
        <Button
          variant="secondary"
          label={translate('ui.train.routines.delete')}
          accessibilityHint={name}
          onPress={onDelete}
          style={styles.action}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    name: restOfLine,
    notes: { ...typography.bodySmall, color: colors.textSecondary },
    line: { ...typography.meta, color: colors.textMuted },
    actions: { flexDirection: 'row', gap: spacing.sm },
    action: { flex: 1 },
  }),
);
