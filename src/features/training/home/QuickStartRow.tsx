import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQueries, useQuery } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { type Program, programQuery, programsQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { type QuickStart, quickStartCandidates, quickStarts } from './quickStarts';

/** The catalogue seldom changes, and the tab is opened often. */
const FRESH_MS = 600_000;

const loaded = (results: UseQueryResult<Program>[]) => ({
  programs: results.flatMap(({ data }) => data ?? []),
  isLoading: results.some(({ isLoading }) => isLoading),
});

const useQuickStarts = () => {
  const { data: catalogue, isFetching, isLoading } = useQuery({ ...programsQuery(), staleTime: FRESH_MS });
  const candidates = useMemo(() => quickStartCandidates(catalogue ?? []), [catalogue]);
  const found = useQueries({
    // The catalogue's answer may hold them all.
    queries: candidates.map(({ id }) => ({ ...programQuery(id), staleTime: FRESH_MS, enabled: !isFetching })),
    combine: loaded,
  });
  const starts = useMemo(() => quickStarts(found.programs), [found.programs]);
  return { starts, isLoading: isLoading || found.isLoading };
};

/** Short workouts for a day with little time. Whoever has none of them sees nothing of it. */
export function QuickStartRow() {
  const styles = useStyles();
  const translate = useTranslate();
  const { starts, isLoading } = useQuickStarts();
  if (starts.length === 0 && !isLoading) return null;
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.train.train.quickStart')} />
      <HorizontalScroll gap={12}>
        {starts.length === 0 && PLACES.map((place) => <QuickStartPlace key={place} />)}
        {starts.map((start, index) => (
          <QuickStartCard key={start.program.id} start={start} index={index} />
        ))}
      </HorizontalScroll>
    </View>
  );
}

const IMAGE_HEIGHT = 76;
const PLACES = [1, 2, 3];

/** Holds a card's place, or what lies below would move from under the thumb. */
function QuickStartPlace() {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.card, styles.place]}>
      <Skeleton height={IMAGE_HEIGHT} borderRadius={radius.card} />
      <View style={styles.lines}>
        <Text style={styles.name}> </Text>
        <Text style={styles.minutesText}> </Text>
      </View>
    </View>
  );
}

type QuickStartCardProps = { start: QuickStart; index: number };

const QuickStartCard = memo(function QuickStartCard({
  start: { program, workout },
  index,
}: QuickStartCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const lines = useListLineLimit();
  const minutes = workout.durationMinutes;
  const dots = [colors.pink, colors.success, colors.accent];
  return (
    <PressSurface
      aria-label={translate('ui.train.train.quickA11y', {
        program: program.name,
        workout: workout.name,
        minutes,
      })}
      onPress={() => navigate('WorkoutDetail', { workoutId: workout.id })}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
    >
      <Image source={{ uri: program.imageUrl ?? undefined }} accessible={false} style={styles.image} />
      <View style={styles.lines}>
        <Text numberOfLines={lines} style={styles.name}>
          {program.name.replace(`${BRAND_NAME} `, '')}
        </Text>
        <View style={styles.minutes}>
          <View style={[styles.dot, { backgroundColor: dots[index % dots.length] }]} />
          <Text style={styles.minutesText}>{translate('ui.train.train.minutes', { minutes })}</Text>
        </View>
      </View>
    </PressSurface>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    card: { width: 140, backgroundColor: colors.surface },
    place: { borderRadius: radius.card },
    image: {
      width: '100%',
      height: IMAGE_HEIGHT,
      borderTopLeftRadius: radius.card,
      borderTopRightRadius: radius.card,
      backgroundColor: colors.surfaceHigh,
    },
    lines: { gap: 2, padding: 10 },
    name: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    minutes: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    minutesText: { ...typography.meta, color: colors.textSecondary },
  }),
);
