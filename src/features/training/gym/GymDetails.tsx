import { StyleSheet, View } from 'react-native';
import type { GymMembership } from '../../../api/training/gym';
import { useTranslate } from '../../../i18n/useTranslate';
import {
  fmtGymDate,
  fmtGymDateTime,
  fmtGymRange,
  fmtGymTime,
  gymDayShort,
} from '../../../lib/training/gymFormat';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Avatar } from '../../../ui/marks/Avatar';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

type GymProps = { membership: GymMembership };

export function GymCard({ membership }: GymProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { gym, location, joinedWithCode, openNow, today } = membership;
  const joined = translate('ui.more.myGym.joinedWithCode', { code: joinedWithCode });
  const day = gymDayShort(today.day);
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Avatar name={gym.name} size={48} />
        <View style={styles.grows}>
          <Heading size="h2">{gym.name}</Heading>
          <Text style={styles.text}>{location ? `${location.name} · ${joined}` : joined}</Text>
        </View>
      </View>
      <View style={[styles.row, styles.wraps]}>
        {openNow === true && <Pill tone="success" label={translate('ui.more.myGym.openNow')} />}
        {!gym.active && <Pill tone="warning" label={translate('ui.more.myGym.inactive')} />}
        {today.closed ? (
          <Text style={styles.text}>{translate('ui.more.myGym.todayClosed', { day })}</Text>
        ) : (
          today.opensAt &&
          today.closesAt && (
            <Text style={styles.text}>
              {translate('ui.more.myGym.todayHours', {
                day,
                opens: fmtGymTime(today.opensAt),
                closes: fmtGymTime(today.closesAt),
              })}
            </Text>
          )
        )}
      </View>
      {!gym.active && (
        <Text style={[styles.text, styles.warning]}>{translate('ui.more.myGym.noLongerPartner')}</Text>
      )}
    </Card>
  );
}

/** What gyms write when they have nothing else to call it. It would only repeat the label. */
const PLAIN_TITLES = { holiday: 'Holiday update', notice: 'Gym notice' };

export function GymAnnouncement({ membership }: GymProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { announcement, gym } = membership;
  if (!announcement) return null;
  const { kind, title, body, postedAt } = announcement;
  return (
    <View style={styles.announcement}>
      <Text style={[styles.text, styles.warning]}>
        {translate(kind === 'holiday' ? 'ui.more.myGym.holidayUpdate' : 'ui.more.myGym.gymNotice')}
      </Text>
      {title !== PLAIN_TITLES[kind === 'holiday' ? 'holiday' : 'notice'] && (
        <Text style={styles.title}>{title}</Text>
      )}
      <Text style={styles.body}>{body}</Text>
      <Text style={styles.text}>
        {translate('ui.more.myGym.postedBy', { gym: gym.name, date: fmtGymDateTime(postedAt) })}
      </Text>
    </View>
  );
}

export function GymTimings({ membership: { timings } }: GymProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <GroupHeader upper={false}>{translate('ui.more.myGym.timingsHeader')}</GroupHeader>
      {timings.length === 0 ? (
        <Text style={styles.text}>{translate('ui.more.myGym.noTimings')}</Text>
      ) : (
        <RowGroup>
          {timings.map(({ id, label, opensAt, closesAt, closed }) => (
            <View key={id} style={styles.line}>
              <Text style={styles.body}>{label}</Text>
              <Text style={styles.text}>{fmtGymRange(opensAt, closesAt, closed)}</Text>
            </View>
          ))}
        </RowGroup>
      )}
    </>
  );
}

export function GymEquipment({ membership: { equipment, equipmentUpdatedAt } }: GymProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <View style={[styles.row, styles.wraps, styles.ends]}>
        <GroupHeader>{translate('ui.more.myGym.equipmentHeader')}</GroupHeader>
        {equipmentUpdatedAt && (
          <Text style={styles.text}>
            {translate('ui.more.myGym.updated', { date: fmtGymDate(equipmentUpdatedAt) })}
          </Text>
        )}
      </View>
      <Text style={styles.text}>{translate('ui.more.myGym.equipmentNote')}</Text>
      {equipment.length === 0 ? (
        <Text style={styles.text}>{translate('ui.more.myGym.noEquipment')}</Text>
      ) : (
        <RowGroup>
          {equipment.map(({ id, name, available, availabilityUpdatedAt }) => {
            const color = available ? colors.successText : colors.dangerText;
            return (
              <View key={id} style={[styles.line, styles.marked]}>
                <Icon name={available ? 'check' : 'x'} size={18} color={color} />
                <View style={[styles.row, styles.wraps, styles.ends, styles.grows]}>
                  <Text style={styles.body}>{name}</Text>
                  <Text style={[styles.text, { color }]}>
                    {available
                      ? translate('ui.more.myGym.available')
                      : translate('ui.more.myGym.notAvailable', { date: fmtGymDate(availabilityUpdatedAt) })}
                  </Text>
                </View>
              </View>
            );
          })}
        </RowGroup>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs },
    wraps: { flexWrap: 'wrap', rowGap: spacing.xs },
    ends: { justifyContent: 'space-between' },
    grows: { flex: 1, minWidth: 100 },
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    body: { ...typography.bodySmall, color: colors.textPrimary },
    warning: { color: colors.warningText },
    announcement: {
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.warning,
      borderRadius: radius.card,
      backgroundColor: colors.warningSoft,
    },
    line: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    marked: { flexWrap: 'nowrap' },
  }),
);
