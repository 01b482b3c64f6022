import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import {
  type CheckIn,
  type CheckInPeriod,
  type CheckInStatus,
  checkInStatusQuery,
  checkInsQuery,
} from '../../../api/progress/checkIns';
import { dateLocale, translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { announce } from '../../../platform/announcements';
import { Card } from '../../../ui/cards/Card';
import { Chip } from '../../../ui/fields/Chip';
import { Icon } from '../../../ui/Icon';
import { askAgain } from '../../../ui/screen/askAgain';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { CheckInCard } from './CheckInCard';
import { EMPTY_CHECK_IN } from './checkInForm';
import { RatingSummary } from './RatingSummary';

const MOST_LISTED = 8;

const PERIODS = [
  { period: 'daily', label: 'checkIn.daily' },
  { period: 'weekly', label: 'checkIn.weekly' },
] as const;

/** Asks once a day and once a week how it is going. The server knows when it is time. */
export function CheckInScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  useLocalDate();
  // Here, so that what is typed outlives midnight.
  const [period, setPeriod] = useState<CheckInPeriod>('daily');
  const [form, setForm] = useState(EMPTY_CHECK_IN);
  useKeepScreenOpen(form !== EMPTY_CHECK_IN);
  const status = useQuery(checkInStatusQuery());
  // It may be saved with its answer lost, or by another phone: nothing is left to write here.
  if (status.data?.[period].submitted && form !== EMPTY_CHECK_IN) setForm(EMPTY_CHECK_IN);
  const list = useQuery(checkInsQuery());
  const failed = shouldShowError(status) || shouldShowError(list);
  const isLoaded = !failed && status.data && list.data;
  return (
    <ScreenContainer
      title={translate('checkIn.title')}
      subtitle={isLoaded ? translate('checkIn.subtitle') : undefined}
    >
      {isLoaded ? (
        <>
          <View style={styles.periods}>
            {PERIODS.map((each) => (
              <Chip
                key={each.period}
                label={translate(each.label)}
                selected={each.period === period}
                onPress={() => {
                  setPeriod(each.period);
                  setForm(EMPTY_CHECK_IN);
                }}
              />
            ))}
          </View>
          <Period key={period} status={status.data[period]} {...{ period, form, setForm }} />
          <Latest checkIns={list.data.slice(0, MOST_LISTED)} />
        </>
      ) : (
        <WaitingState failed={failed} onRetry={askAgain([status, list])} />
      )}
    </ScreenContainer>
  );
}

type PeriodProps = ComponentProps<typeof CheckInCard> & { status: CheckInStatus[CheckInPeriod] };

function Period({ status: { submitted, checkIn }, ...card }: PeriodProps) {
  const [wasAsked] = useState(!submitted);
  return submitted && checkIn ? (
    <DoneCard period={card.period} checkIn={checkIn} isAnswer={wasAsked} />
  ) : (
    <CheckInCard {...card} />
  );
}

function Latest({ checkIns }: { checkIns: CheckIn[] }) {
  const translate = useTranslate();
  if (!checkIns.length) return null;
  return (
    <>
      <SectionHeader title={translate('checkIn.recent')} />
      {checkIns.map((checkIn) => (
        <PastCheckIn key={checkIn.id} checkIn={checkIn} />
      ))}
    </>
  );
}

const DONE = {
  daily: ['ui.more.checkIn.checkedInToday', 'ui.more.checkIn.comeBackTomorrow'],
  weekly: ['ui.more.checkIn.checkedInThisWeek', 'ui.more.checkIn.comeBackNextWeek'],
} as const;

type DoneCardProps = {
  period: CheckInPeriod;
  checkIn: CheckIn;
  /** It takes the place of the questions, and of the button that was just pressed. */
  isAnswer: boolean;
};

function DoneCard({ period, checkIn, isAnswer }: DoneCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [done, next] = DONE[period];
  const card = useRef<View>(null);
  useEffect(() => {
    if (!isAnswer) return;
    announce(translateNow(done));
    card.current?.focus();
  }, [isAnswer, done]);
  return (
    <Card ref={card} tabIndex={-1} style={styles.card}>
      <View style={styles.done}>
        <Icon name="check" color={colors.successText} />
        <Heading style={styles.title}>{translate(done)}</Heading>
      </View>
      <RatingSummary checkIn={checkIn} />
      {checkIn.note ? <Text style={styles.text}>{checkIn.note}</Text> : null}
      <Text style={styles.next}>{translate(next)}</Text>
    </Card>
  );
}

function PastCheckIn({ checkIn }: { checkIn: CheckIn }) {
  const styles = useStyles();
  const translate = useTranslate();
  const period = translate(
    checkIn.period === 'daily' ? 'ui.more.checkIn.historyDaily' : 'ui.more.checkIn.historyWeekly',
  );
  return (
    <Card style={styles.past}>
      <Text style={styles.next}>{`${period} · ${formatDate(checkIn.createdAt, dateLocale(), {})}`}</Text>
      <RatingSummary checkIn={checkIn} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    periods: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    card: { gap: spacing.md },
    done: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { flex: 1 },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    next: { ...typography.meta, color: colors.textSecondary },
    past: { gap: spacing.sm },
  }),
);
