import { StyleSheet, View } from 'react-native';
import type { ProgressStreaks, StreakCategory } from '../../../api/progress/progress';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import {
  type ColorRoles,
  fonts,
  radius,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';

type Look = {
  category: StreakCategory;
  label: TextKey;
  icon: IconName;
  tint: (colors: ColorRoles) => [icon: string, tile: string];
};

const CATEGORIES: Look[] = [
  {
    category: 'training',
    label: 'ui.more.streakTracker.categoryTraining',
    icon: 'dumbbell',
    tint: (colors) => [colors.onPrimaryContainer, colors.accentSoft],
  },
  {
    category: 'nutrition',
    label: 'ui.more.streakTracker.categoryNutrition',
    icon: 'utensils',
    tint: (colors) => [colors.success, colors.successSoft],
  },
  {
    category: 'hydration',
    label: 'ui.more.streakTracker.categoryHydration',
    icon: 'droplet',
    tint: (colors) => [colors.cyan, 'rgba(34,211,238,0.16)'],
  },
  {
    category: 'mindfulness',
    label: 'ui.more.streakTracker.categoryMindfulness',
    icon: 'moon',
    tint: (colors) => [colors.aiAccent, 'rgba(155,135,255,0.16)'],
  },
];

/** Days in a row, for builds that count them. */
export function StreakCards({ overall, categories }: ProgressStreaks) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const days = (count: number) => translate('ui.more.streakTracker.dayCount', { count });
  const { currentStreak, longestStreak } = overall;
  const unit = translate('ui.more.streakTracker.streakDayUnit', { count: currentStreak });
  return (
    <>
      <Card style={styles.row}>
        <View style={[styles.tile, styles.flame]}>
          <Icon name="flame" color={colors.orange} />
        </View>
        <View style={styles.lines}>
          <Text style={styles.note}>{translate('ui.more.streakTracker.currentStreak')}</Text>
          <Text style={styles.streak}>
            {currentStreak}
            <Text style={styles.unit}>{` ${unit}`}</Text>
          </Text>
          <Text style={styles.note}>
            {translate('ui.more.streakTracker.longest', { days: days(longestStreak) })}
          </Text>
        </View>
      </Card>
      <Card style={styles.card}>
        <Heading>{translate('ui.more.streakTracker.byCategory')}</Heading>
        {CATEGORIES.map(({ category, label, icon, tint }) => {
          const found = categories.find((each) => each.category === category);
          const [color, backgroundColor] = tint(colors);
          return (
            <View key={category} style={styles.row}>
              <View style={[styles.tile, { backgroundColor }]}>
                <Icon name={icon} size={18} color={color} />
              </View>
              <Text style={styles.name}>{translate(label)}</Text>
              <Text style={styles.note}>
                {translate('ui.more.streakTracker.currentAndBest', {
                  current: days(found?.currentStreak ?? 0),
                  best: days(found?.longestStreak ?? 0),
                })}
              </Text>
            </View>
          );
        })}
      </Card>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    tile: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    flame: { backgroundColor: 'rgba(251,146,60,0.16)' },
    lines: { flex: 1, gap: spacing.xs / 2 },
    streak: { ...typography.display, color: colors.textPrimary },
    unit: { ...typography.h3, color: colors.textSecondary },
    name: { ...typography.label, flex: 1, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
