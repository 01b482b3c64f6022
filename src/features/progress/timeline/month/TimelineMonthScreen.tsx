import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type TimelineMonth, timelineMonthQuery } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ENGLISH_MONTHS } from '../../../../lib/dates/englishNames';
import { localDateString } from '../../../../lib/dates/localDate';
import { monthAfter } from '../../../../lib/dates/months';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { HeaderIconButton } from '../../../../ui/buttons/HeaderIconButton';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { FigureTile, FigureTiles } from '../FigureTile';
import { InsightCard } from '../InsightCard';
import { MonthEvent } from './MonthEvent';
import { MonthPhotos } from './MonthPhotos';
import { monthOfRoute, partsOf } from './shownMonth';
import { WeekdayCard } from './WeekdayCard';

type Props = NativeStackScreenProps<MoreRoutes, 'TimelineMonth'>;

export function TimelineMonthScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const [month, setMonth] = useState(() => monthOfRoute(route.params, localDateString()));
  const { year, index } = partsOf(month);
  const answer = useQuery(timelineMonthQuery(year, index));
  const englishName = ENGLISH_MONTHS[index]!;
  const name = translate(`ui.timeline.timelineMonth.month${englishName}`);
  const { data } = answer;
  return (
    <ScreenContainer
      title={translate('ui.timeline.timelineMonth.title', { month: name, year })}
      subtitle={translate('ui.timeline.timelineMonth.subtitle')}
      onBack={navigation.goBack}
      right={
        <View style={styles.steps}>
          <HeaderIconButton
            icon="arrow-left"
            label={translate('ui.timeline.timelineMonth.previousMonth')}
            onPress={() => setMonth(monthAfter(month, -1))}
          />
          <Text style={styles.short}>{translate(`ui.timeline.timelineMonth.monthShort${englishName}`)}</Text>
          <HeaderIconButton
            icon="chevron-right"
            label={translate('ui.timeline.timelineMonth.nextMonth')}
            onPress={() => setMonth(monthAfter(month))}
          />
        </View>
      }
    >
      {shouldShowError(answer) ? (
        <ErrorState onRetry={answer.refetch} />
      ) : data ? (
        <MonthBody
          {...data}
          name={name}
          month={month}
          onOpen={(event) => navigation.navigate('TimelineEvent', { event })}
        />
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}

type MonthBodyProps = TimelineMonth & {
  name: string;
  month: string;
  onOpen: (event: TimelineMonth['events'][number]) => void;
};

function MonthBody({
  insight,
  workouts,
  avgSleepHours,
  activeDates,
  events,
  name,
  month,
  onOpen,
}: MonthBodyProps) {
  const translate = useTranslate();
  return (
    <>
      {insight ? (
        <InsightCard text={translate('ui.timeline.timelineMonth.insight', { month: name, insight })} />
      ) : null}
      <FigureTiles>
        <FigureTile
          label={translate('ui.timeline.timelineMonth.workouts')}
          value={translate('ui.timeline.timelineMonth.sessions', { count: workouts })}
        />
        {avgSleepHours != null && (
          <FigureTile
            label={translate('ui.timeline.timelineMonth.avgSleep')}
            value={translate('ui.timeline.timelineMonth.hoursPerNight', { hours: avgSleepHours })}
          />
        )}
      </FigureTiles>
      <WeekdayCard activeDates={activeDates} />
      <Heading>{translate('ui.timeline.timelineMonth.monthlyMilestones')}</Heading>
      {events.length === 0 && (
        <EmptyState
          title={translate('ui.timeline.timelineMonth.emptyTitle')}
          subtitle={translate('ui.timeline.timelineMonth.emptyBody')}
        />
      )}
      {events.map((event) => (
        <MonthEvent key={event.id} event={event} onPress={() => onOpen(event)} />
      ))}
      <MonthPhotos month={month} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    steps: { flexDirection: 'row', alignItems: 'center' },
    short: { ...typography.label, color: colors.textPrimary },
  }),
);
