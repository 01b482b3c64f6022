import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../../ui/theme/theme';

type Navigate = NavigationProp<TrainRoutes>['navigate'];
type Tool = { text: TextKey; icon: IconName; open: (navigate: Navigate) => void };

const TOOLS: Tool[] = [
  {
    text: 'ui.train.train.toolExerciseLibrary',
    icon: 'dumbbell',
    open: (navigate) => navigate('ExerciseLibrary'),
  },
  { text: 'ui.train.train.toolMyPrograms', icon: 'target', open: (navigate) => navigate('MyPrograms') },
  { text: 'ui.train.train.toolMyRoutines', icon: 'target', open: (navigate) => navigate('Routines') },
  {
    text: 'ui.train.train.toolReminders',
    icon: 'bell',
    open: (navigate) => navigate('RemindersRoutines'),
  },
  {
    text: 'ui.train.train.toolAnalytics',
    icon: 'trending-up',
    open: (navigate) => navigate('TrainingAnalytics'),
  },
  {
    text: 'ui.train.train.toolRunning',
    icon: 'footprints',
    open: (navigate) => navigate('ActivityTracker', { kind: 'run' }),
  },
  {
    text: 'ui.train.train.toolCycling',
    icon: 'activity',
    open: (navigate) => navigate('ActivityTracker', { kind: 'ride' }),
  },
  {
    text: 'ui.train.train.toolFormAnalysis',
    icon: 'sparkles',
    open: (navigate) => navigate('FormAnalysis'),
  },
  {
    text: 'ui.train.train.toolWorkoutSettings',
    icon: 'settings',
    open: (navigate) => navigate('WorkoutSettings'),
  },
];

export function TrainingTools() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.train.train.tools')} />
      <View style={styles.chips}>
        {TOOLS.map(({ text, icon, open }) => (
          <LabelSurface
            key={text}
            label={translate(text)}
            mark={<Icon name={icon} size={18} color={colors.accentText} />}
            onPress={() => open(navigate)}
            radius={radius.pill}
            pressedOpacity={0.8}
            style={styles.chip}
            labelStyle={styles.label}
          />
        ))}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: 12 },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    chip: { minHeight: touch.min, backgroundColor: colors.surface },
    label: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.textPrimary },
  }),
);
