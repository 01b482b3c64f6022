import { StyleSheet, View } from 'react-native';
import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { diffDays } from '../../../lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../../lib/health/sleepNeed';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { CardButton } from '../../../ui/cards/CardButton';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { FigureLine } from '../cards/FigureLine';
import { StageBar, StageLegend } from './charts/SleepStages';
import { nightLabel } from './nightLabel';
import { bedtimeText, consistency, wakeTimeText } from './statistics/bedTimes';
import { hm } from './statistics/durations';
import { efficiencyPct, lastNight, stagesOf } from './statistics/nights';

/** An older night says nothing about today. */
const OLDEST_NIGHT_DAYS = 7;

type SleepSummaryCardProps = {
  items: RecoveryTrendItem[];
  needHours: number | null | undefined;
  today: string;
  onOpen: () => void;
  onLog: () => void;
};

export function SleepSummaryCard({ items, needHours, today, onOpen, onLog }: SleepSummaryCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const night = lastNight(items);
  if (!night || diffDays(today, night.date) > OLDEST_NIGHT_DAYS) {
    return (
      <Card style={styles.empty}>
        <CardHeader
          icon="moon"
          iconColor={colors.aiAccent}
          title={translate('ui.recover.recoverySections.sleep')}
        />
        <Text style={styles.muted}>{translate('ui.recover.recoverySections.noSleepThisWeek')}</Text>
        <View style={styles.link}>
          <TextLink label={translate('ui.recover.recoverySections.logSleep')} onPress={onLog} />
        </View>
      </Card>
    );
  }

  const need = needHours ?? SLEEP_NEED_HOURS;
  const asleep = night.sleepHours * 60;
  const short = Math.round(need * 60 - asleep);
  const stages = stagesOf(night);
  const efficiency = efficiencyPct(night);
  const habit = consistency(items, today);
  return (
    <CardButton
      label={translate('ui.recover.recoverySections.sleepCardA11y', { duration: hm(asleep), need })}
      onPress={onOpen}
    >
      <CardHeader
        icon="moon"
        iconColor={colors.aiAccent}
        title={translate('ui.recover.recoverySections.sleep')}
        note={nightLabel(night.date, today, translate)}
        opens
      />
      <FigureLine
        large
        figure={hm(asleep)}
        note={translate('ui.recover.recoverySections.ofNeed', { need })}
      />
      <ProgressBar height={6} progress={asleep / (need * 60)} />
      <Text style={short <= 0 ? styles.met : styles.short}>
        {short <= 0
          ? translate('ui.recover.recoverySections.needMet')
          : translate('ui.recover.recoverySections.shortOfNeed', { duration: hm(short) })}
      </Text>
      {stages ? (
        <>
          <StageBar stages={stages} />
          <StageLegend stages={stages} />
        </>
      ) : (
        <Text style={styles.muted}>{translate('ui.recover.recoverySections.stagesHint')}</Text>
      )}
      <Facts>
        <Fact
          raised
          label={translate('ui.recover.recoverySections.efficiency')}
          value={efficiency === null ? '—' : `${efficiency}%`}
        />
        <Fact
          raised
          label={translate('ui.recover.recoverySections.bedtime')}
          value={night.sleepStart ? bedtimeText(night.sleepStart) : '—'}
        />
        <Fact
          raised
          label={translate('ui.recover.recoverySections.woke')}
          value={night.sleepEnd ? wakeTimeText(night.sleepEnd) : '—'}
        />
      </Facts>
      {habit && (
        <Text style={styles.muted}>
          <Text style={styles.habit}>{habit.label}</Text>
          {' · '}
          {translate('ui.recover.recoverySections.consistencyDetail', {
            spread: habit.bedtimeSpreadMin,
            nights: habit.nights,
          })}
        </Text>
      )}
    </CardButton>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    empty: { gap: spacing.sm },
    link: { flexDirection: 'row' },
    muted: { ...typography.meta, color: colors.textMuted },
    met: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.successText },
    short: { ...typography.meta, color: colors.textSecondary },
    habit: { fontFamily: fonts.bodyBold, color: colors.textPrimary },
  }),
);
