import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type TimelineEvent, timelineQuery, timelineSummaryQuery } from '../../../../api/progress/timeline';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { useShareText } from '../../../../ui/dialogs/useShareText';
import { Chip } from '../../../../ui/fields/Chip';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { HorizontalScroll } from '../../../../ui/screen/HorizontalScroll';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { layout, spacing } from '../../../../ui/theme/theme';
import { CATEGORY_LABEL, eventShareText } from '../timelineFormat';
import { EventCard } from './EventCard';
import { JourneyFigures } from './JourneyFigures';
import { shownEvents, type TimelineFilter } from './shownEvents';

type Props = NativeStackScreenProps<MoreRoutes, 'TimelineOverview'>;

const FILTERS: { value: TimelineFilter; key: TextKey }[] = [
  { value: 'all', key: 'ui.timeline.timelineOverview.filterAll' },
  { value: 'strength', key: 'ui.timeline.timelineOverview.filterStrength' },
  { value: 'cardio', key: 'ui.timeline.timelineOverview.filterCardio' },
  { value: 'body', key: 'ui.timeline.timelineOverview.filterBody' },
  { value: 'health', key: 'ui.timeline.timelineOverview.filterHealth' },
  { value: 'recovery', key: 'ui.timeline.timelineOverview.filterRecovery' },
];

export function TimelineOverviewScreen({ navigation }: Props) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const timeline = useQuery(timelineQuery());
  const summary = useQuery(timelineSummaryQuery());
  const [filter, setFilter] = useState<TimelineFilter>('all');
  const [isExpanded, setIsExpanded] = useState(false);
  const { shown, hasMore } = useMemo(
    () => shownEvents(timeline.data ?? [], filter, isExpanded),
    [timeline.data, filter, isExpanded],
  );
  const open = useCallback(
    (event: TimelineEvent) => navigation.navigate('TimelineEvent', { event }),
    [navigation],
  );
  const shareText = useShareText();
  const share = useCallback((event: TimelineEvent) => void shareText(eventShareText(event)), [shareText]);

  const titles = {
    title: translate('ui.timeline.timelineOverview.title'),
    subtitle: translate('ui.timeline.timelineOverview.subtitle'),
    onBack: navigation.goBack,
  };
  if (shouldShowError(timeline) || !timeline.data) {
    return (
      <ScreenContainer {...titles}>
        {shouldShowError(timeline) ? <ErrorState onRetry={timeline.refetch} /> : <SkeletonCard lines={4} />}
      </ScreenContainer>
    );
  }

  const header = (
    <View style={styles.header}>
      <JourneyFigures summary={shouldShowError(summary) ? undefined : summary.data} />
      <HorizontalScroll>
        {FILTERS.map(({ value, key }) => (
          <Chip
            key={value}
            label={translate(key)}
            selected={value === filter}
            onPress={() => {
              setFilter(value);
              setIsExpanded(false);
            }}
          />
        ))}
      </HorizontalScroll>
    </View>
  );
  const empty = (
    <EmptyState
      title={translate('ui.timeline.timelineOverview.emptyTitle')}
      subtitle={
        filter === 'all'
          ? translate('ui.timeline.timelineOverview.emptyAll')
          : translate('ui.timeline.timelineOverview.emptyCategory', {
              category: translate(CATEGORY_LABEL[filter]).toLowerCase(),
            })
      }
    />
  );
  const footer = (
    <View style={styles.footer}>
      {hasMore && (
        <Button
          label={translate('ui.timeline.timelineOverview.viewFullTimeline')}
          onPress={() => setIsExpanded(true)}
        />
      )}
      <View style={styles.ways}>
        <Button
          variant="secondary"
          label={translate('ui.timeline.timelineOverview.monthlyView')}
          onPress={() => navigation.navigate('TimelineMonth', {})}
          style={styles.way}
        />
        <Button
          variant="secondary"
          label={translate('ui.timeline.timelineOverview.journeyReport')}
          onPress={() => navigation.navigate('TimelineReport')}
          style={styles.way}
        />
      </View>
    </View>
  );
  return (
    <ScreenContainer {...titles} scroll={false}>
      <FlatList
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <EventCard event={item} onOpen={open} onShare={share} />}
        initialNumToRender={6}
        windowSize={9}
        maxToRenderPerBatch={5}
        ListHeaderComponent={header}
        ListEmptyComponent={empty}
        ListFooterComponent={footer}
        showsVerticalScrollIndicator={false}
        style={[screenFrame.room, styles.list]}
        contentContainerStyle={[screenFrame.body, styles.events]}
      />
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  // Chips and rings reach the edges of the screen.
  list: { marginHorizontal: -layout.screenPadding },
  events: { gap: spacing.sm, paddingHorizontal: layout.screenPadding },
  footer: { gap: spacing.md, paddingTop: spacing.sm },
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1 },
});
