import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type CoachTeam, relationshipStatusQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Grid } from '../../../ui/layout/Grid';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { serviceLabelKey } from './serviceLabelKey';
import { useNextSession } from './useNextSession';

const REACH = (touch.min - 40) / 2;

const dayOf = (moment?: string | null) => (moment ? formatShortDate(moment) : '—');

export function TeamMemberCard(member: CoachTeam['team'][number]) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { relationshipId, professionalId, professionalFullName, serviceType } = member;
  const { data: status } = useQuery(relationshipStatusQuery());
  const { hasProposal } = useNextSession(member);
  // Until it is known whether the payment becomes a session, the form would be refused at its end.
  const isBeingBooked = status?.relationships.some(
    (each) => each.relationshipId === relationshipId && each.status === 'activating',
  );
  const actions = [
    {
      label: translate('coaching.team.bookSession'),
      onPress: () => navigate('BookingServiceSelection', { professionalId }),
    },
    {
      label: translate('coaching.team.message'),
      onPress: () => navigate('MessageThread', { professionalId, fullName: professionalFullName }),
    },
    !isBeingBooked && {
      label: translate('coaching.team.change'),
      onPress: () => navigate('ChangeProfessional', { relationshipId, professionalFullName, serviceType }),
    },
  ].filter((action) => action !== false);
  return (
    <Card style={styles.card}>
      <Heading>{professionalFullName}</Heading>
      <Text style={styles.service}>{translate(serviceLabelKey(serviceType))}</Text>
      <Text style={styles.text}>
        {translate('ui.coaching.myProfessionalTeam.sessionDates', {
          last: dayOf(member.lastSessionAt),
          next: dayOf(member.nextSessionAt),
        })}
      </Text>
      {hasProposal && <Pill tone="warning" icon="clock" label={translate('bookingChanges.proposal.badge')} />}
      {/* Narrower than buttons, so that three stand in a row on a narrow phone. */}
      <Grid tight minItemWidth={86} style={styles.actions}>
        {actions.map(({ label, onPress }) => (
          <LabelSurface
            key={label}
            label={label}
            aria-label={`${label}, ${professionalFullName}`}
            onPress={onPress}
            hitSlop={REACH}
            radius={radius.pill}
            pressedOpacity={0.85}
            style={styles.action}
            contentStyle={styles.actionContent}
            labelStyle={styles.actionLabel}
          />
        ))}
      </Grid>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    service: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.accentText },
    text: { ...typography.meta, color: colors.textSecondary },
    actions: { marginTop: spacing.sm },
    action: { flexGrow: 1, minHeight: 40, backgroundColor: colors.secondaryContainer },
    actionContent: { paddingHorizontal: 4 },
    actionLabel: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.onSecondaryContainer },
  }),
);
