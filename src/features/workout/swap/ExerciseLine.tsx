import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { ExercisePicture } from '../../../ui/marks/ExercisePicture';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

type ExerciseLineProps = {
  exercise: Pick<Exercise, 'name' | 'mediaUrl'>;
  caption?: string;
  line: string;
  /** Stands at the end. */
  children?: ReactNode;
};

export function ExerciseLine({ exercise, caption, line, children }: ExerciseLineProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <ExercisePicture url={exercise.mediaUrl} />
      <WrappingRow minTextWidth={60} end={children}>
        {caption && <Text style={styles.caption}>{caption}</Text>}
        <Text style={styles.name}>{exercise.name}</Text>
        <Text style={styles.line}>{line}</Text>
      </WrappingRow>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    caption: { ...typography.caption, fontSize: 12, color: colors.textSecondary },
    name: { ...typography.h3, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
