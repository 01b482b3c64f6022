import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

export function CompletionBand({ workoutName }: { workoutName: string }) {
  const { colors } = useTheme();
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.band}>
      <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="workout-complete" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={colors.primaryContainer} />
            <Stop offset="1" stopColor={colors.tertiaryContainer} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#workout-complete)" />
      </Svg>
      <View style={[screenFrame.column, styles.lines]}>
        <Icon name="check-check" size={32} color={colors.onPrimaryContainer} />
        <Heading level={1} size="h1" style={styles.title}>
          {translate('ui.train.workoutComplete.title')}
        </Heading>
        <Text style={styles.name}>{workoutName}</Text>
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    band: { paddingVertical: spacing.lg, backgroundColor: colors.primaryContainer },
    lines: {
      gap: spacing.xs,
    },
    title: { color: colors.onPrimaryContainer },
    name: { ...typography.body, color: colors.onPrimaryContainer },
  }),
);
