import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { bookingsQuery } from '../../../api/coaching/bookings';
import { conversationsQuery } from '../../../api/coaching/messages';
import { type CoachingRelationship, relationshipStatusQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { DividedCard } from '../../../ui/settings/DividedCard';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { teamLinks } from './teamLinks';

type TeamLinksProps = {
  /** Where their own cards don't offer to change them. */
  relationships?: CoachingRelationship[];
  /** Where the page can't show them. */
  areLost?: boolean;
};

/**
 * Nothing for a member who has never had to do with a professional. A request that was cancelled is no longer listed, but
 * what was written and booked is still theirs.
 */
export function TeamLinks({ relationships = [], areLost = false }: TeamLinksProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { name: here } = useRoute();
  // The page's error goes while they are asked for, and takes this along: asking anew would never end.
  const { data: status } = useQuery({ ...relationshipStatusQuery(), retryOnMount: !areLost });
  const isEmpty = status?.relationships.length === 0;
  const { data: sessions } = useQuery({ ...bookingsQuery(), enabled: isEmpty });
  const { data: threads } = useQuery({ ...conversationsQuery(), enabled: isEmpty, refetchInterval: false });
  if (isEmpty && !sessions?.length && !threads?.conversations.length) return null;
  return (
    <DividedCard style={styles.card}>
      {teamLinks(relationships, translate)
        .filter(({ route }) => route !== here)
        .map(({ label, route, params }) => (
          <LinkRow
            key={label}
            label={label}
            onPress={() => dispatch(CommonActions.navigate(route, params))}
          />
        ))}
    </DividedCard>
  );
}

function LinkRow({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <PressSurface
      once
      aria-label={label}
      onPress={onPress}
      radius={0}
      ringOffset={-3}
      pressedOpacity={0.8}
      contentStyle={styles.row}
    >
      <Text style={styles.label}>{label}</Text>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { borderRadius: radius.card },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    label: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
  }),
);
