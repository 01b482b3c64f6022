import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import { dateLocale } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../../lib/dates/clockTimes';
import { formatDate } from '../../../../lib/dates/formatDate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { HorizontalScroll } from '../../../../ui/screen/HorizontalScroll';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { ProfileSection } from './ProfileSection';

type OpenDay = ProfessionalProfile['openTimes'][number];

const countFree = (days: readonly OpenDay[]) => days.reduce((sum, { times }) => sum + times.length, 0);

/** Opens at the first day that has a time left. */
const firstChosen = (days: readonly OpenDay[]) =>
  (days.find(({ times }) => times.length) ?? days[0])?.date ?? null;

/** The day as the phone sees its times: India's morning may still be the evening before. */
const momentOf = ({ date, times }: OpenDay) => times[0] ?? `${date}T12:00:00Z`;

/** `name` is the professional's first. */
export function OpenTimes({ days, name }: { days: OpenDay[]; name: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [chosen, setChosen] = useState(() => firstChosen(days));
  const day = days.find(({ date }) => date === chosen);
  const free = countFree(days);
  const title = translate('ui.coaching.coachProfileDetail.openTimesTitle');
  return (
    <ProfileSection
      title={title}
      side={
        free
          ? translate('ui.coaching.coachProfileDetail.freeCount', { n: free })
          : translate('ui.coaching.coachProfileDetail.fullyBooked')
      }
    >
      <HorizontalScroll role="radiogroup" aria-label={title} apart={2}>
        {days.map((each) => (
          <DayTile key={each.date} day={each} selected={each === day} onPress={() => setChosen(each.date)} />
        ))}
      </HorizontalScroll>
      {day?.times.length ? (
        <View style={styles.times}>
          {day.times.map((time) => (
            <Text key={time} style={styles.time}>
              {formatTimeOfDay(time)}
            </Text>
          ))}
        </View>
      ) : (
        <Text style={styles.text}>
          {day?.closed
            ? translate('coachBooking.closedDay', { name })
            : translate('ui.coaching.coachProfileDetail.noFreeTimes')}
        </Text>
      )}
      <Text style={styles.text}>{translate('ui.coaching.coachProfileDetail.timesNote', { name })}</Text>
    </ProfileSection>
  );
}

type DayTileProps = { day: OpenDay; selected: boolean; onPress: () => void };

function DayTile({ day, selected, onPress }: DayTileProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const n = day.times.length;
  const inWords = (options: Intl.DateTimeFormatOptions) => formatDate(momentOf(day), dateLocale(), options);
  const date = inWords({ weekday: 'long', day: 'numeric', month: 'long' });
  const [note, spoken] = n
    ? [
        translate('ui.coaching.coachProfileDetail.freeCount', { n }),
        translate('ui.coaching.coachProfileDetail.dayFreeA11y', { date, n }),
      ]
    : day.closed
      ? [translate('coachBooking.closedShort'), translate('coachBooking.closedDayA11y', { date })]
      : [
          translate('ui.coaching.coachProfileDetail.full'),
          translate('ui.coaching.coachProfileDetail.dayFullA11y', { date }),
        ];
  return (
    <PressSurface
      role="radio"
      aria-label={spoken}
      selected={selected}
      onPress={onPress}
      radius={radius.md}
      ringOffset={0}
      pressedOpacity={0.85}
      style={[styles.tile, selected && styles.chosenTile]}
      contentStyle={[styles.tileContent, !n && !selected && styles.dimmed]}
    >
      <Text style={styles.weekday}>{inWords({ weekday: 'short' })}</Text>
      <Text style={styles.day}>{inWords({ day: 'numeric' })}</Text>
      <Text style={styles.weekday}>{note}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: {
      minWidth: 64,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    chosenTile: { borderColor: colors.accent, backgroundColor: colors.secondaryContainer },
    tileContent: { alignItems: 'center', padding: spacing.sm },
    dimmed: { opacity: 0.6 },
    weekday: { ...typography.meta, fontSize: 12, lineHeight: 16, color: colors.textSecondary },
    day: { ...typography.h3, fontFamily: fonts.displayBold, color: colors.textPrimary },
    times: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    time: {
      ...typography.meta,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: radius.sm,
      backgroundColor: colors.surfaceHigh,
      color: colors.textPrimary,
    },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
