import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { GymMembership } from '../../../api/training/gym';
import { useTranslate } from '../../../i18n/useTranslate';
import { fmtGymRange, gymDayShort } from '../../../lib/training/gymFormat';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useTrainingToday } from '../../suggestions/useTrainingToday';
import { gymAndBranch, useMyGym } from '../../training/gym/useMyGym';

/** When the member's gym has something to say for the day: it is closed, has a holiday, or its hours suit a day of rest. */
export function MyGymCard() {
  const membership = useMyGym();
  return membership ? <GymDay membership={membership} /> : null;
}

function GymDay({ membership }: { membership: GymMembership }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const isDayOff = useTrainingToday().today?.form === 'dayOff';
  const { day, closed, opensAt, closesAt } = membership.today;
  const today = translate('ui.today.today.gymToday', { day: gymDayShort(day) });
  const hours =
    closed || (opensAt && closesAt)
      ? fmtGymRange(opensAt, closesAt, closed)
      : translate('ui.today.today.hoursNotListed');
  const holiday = membership.announcement?.kind === 'holiday' ? membership.announcement : undefined;
  if (!closed && !holiday && !isDayOff) return null;
  return (
    <PressSurface
      aria-label={translate('ui.today.today.myGymA11y', { name: membership.gym.name })}
      onPress={() => dispatch(openInTab('More', 'MyGym'))}
      radius={radius.card}
      pressedOpacity={0.85}
    >
      <Card style={styles.card}>
        <View style={styles.row}>
          <View style={styles.lines}>
            <Eyebrow color={colors.accentText}>{translate('ui.today.today.myGym')}</Eyebrow>
            <Text style={styles.name}>{gymAndBranch(membership)}</Text>
          </View>
          <Icon name="chevron-right" color={colors.textMuted} />
        </View>
        <View style={[styles.row, styles.hours]}>
          <Text style={styles.text}>{today}</Text>
          <Text style={[styles.text, closed && styles.closed]}>{hours}</Text>
        </View>
        {holiday && (
          <View>
            <Text style={styles.name}>{holiday.title}</Text>
            <Text numberOfLines={2} style={styles.text}>
              {holiday.body}
            </Text>
          </View>
        )}
      </Card>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    hours: { flexWrap: 'wrap', justifyContent: 'space-between' },
    lines: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    closed: { fontFamily: fonts.bodySemi, color: colors.warningText },
  }),
);
