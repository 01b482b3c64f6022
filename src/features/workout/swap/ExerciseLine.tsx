import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

type ExerciseLineProps = {
  exercise: Pick<Exercise, 'name' | 'mediaUrl'>;
  caption?: string;
  line: string;
  /** Stands at the end. */
  children?: ReactNode;
};

export function ExerciseLine({ exercise, caption, line, children }: ExerciseLineProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {exercise.mediaUrl ? (
        <Image source={{ uri: exercise.mediaUrl }} accessible={false} style={styles.picture} />
      ) : (
        <View style={styles.picture}>
          <Icon name="dumbbell" color={colors.accentText} />
        </View>
      )}
      <View style={styles.lines}>
        {caption && <Text style={styles.caption}>{caption}</Text>}
        <Text style={styles.name}>{exercise.name}</Text>
        <Text style={styles.line}>{line}</Text>
      </View>
      {children}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    picture: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
    lines: { flex: 1 },
    caption: { ...typography.caption, fontSize: 12, color: colors.textSecondary },
    name: { ...typography.h3, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
