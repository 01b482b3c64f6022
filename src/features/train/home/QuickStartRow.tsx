import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useQueries, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { type Program, programQuery, programsQuery } from '../../../api/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/Text';
import { useLinesInList } from '../../../ui/textScale';
import { fonts, layout, radius, themed, typography, useTheme } from '../../../ui/theme';
import { type QuickStart, quickStartCandidates, quickStarts } from './quickStarts';

/** The catalogue seldom changes, and the tab is opened often. */
const FRESH_MS = 600_000;

const loaded = (results: UseQueryResult<Program>[]) => results.flatMap(({ data }) => data ?? []);

const useQuickStarts = () => {
  const { data: catalogue, isFetching } = useQuery({ ...programsQuery(), staleTime: FRESH_MS });
  const candidates = useMemo(() => quickStartCandidates(catalogue ?? []), [catalogue]);
  const programs = useQueries({
    // The catalogue's answer may hold them all.
    queries: candidates.map(({ id }) => ({ ...programQuery(id), staleTime: FRESH_MS, enabled: !isFetching })),
    combine: loaded,
  });
  return useMemo(() => quickStarts(programs), [programs]);
};

/** Short workouts for a day with little time. Whoever has none of them sees nothing of it. */
export function QuickStartRow() {
  const styles = useStyles();
  const translate = useTranslate();
  const starts = useQuickStarts();
  if (starts.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.train.train.quickStart')} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.cards}
      >
        {starts.map((start, index) => (
          <QuickStartCard key={start.program.id} start={start} index={index} />
        ))}
      </ScrollView>
    </View>
  );
}

function QuickStartCard({ start: { program, workout }, index }: { start: QuickStart; index: number }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const lines = useLinesInList();
  const minutes = workout.durationMinutes;
  const dots = [colors.pink, colors.success, colors.accent];
  return (
    <PressSurface
      role="button"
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
          {program.name}
        </Text>
        <View style={styles.minutes}>
          <View style={[styles.dot, { backgroundColor: dots[index % dots.length] }]} />
          <Text style={styles.minutesText}>{translate('ui.train.train.minutes', { minutes })}</Text>
        </View>
      </View>
    </PressSurface>
  );
}

// Room for the focus ring, which the row would cut off. It runs to the edges of the phone.
const RING = 4;

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: 12 - RING },
    row: { marginHorizontal: -layout.screenPadding },
    cards: { gap: 12, paddingHorizontal: layout.screenPadding, paddingVertical: RING },
    card: { width: 140, backgroundColor: colors.surface },
    image: {
      width: '100%',
      height: 76,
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
