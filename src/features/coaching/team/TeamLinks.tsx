import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { serviceTypeLabel } from '../../../lib/account/optionLabels';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { DividedCard } from '../../../ui/settings/DividedCard';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { firstName } from '../flow/firstName';

/** Ways on for a member who has professionals. */
export function TeamLinks({ active }: { active: readonly CoachingRelationship[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  return (
    <DividedCard style={styles.card}>
      {active.map(({ relationshipId, professionalFullName, serviceType }) => (
        <LinkRow
          key={relationshipId}
          label={translate('ui.coaching.professionalRelationship.changeProfessional', {
            service: serviceTypeLabel(serviceType),
            name: firstName(professionalFullName),
          })}
          onPress={() =>
            navigate('ChangeProfessional', { relationshipId, professionalFullName, serviceType })
          }
        />
      ))}
      <LinkRow
        label={translate('coaching.relationship.viewTeam')}
        onPress={() => navigate('MyProfessionalTeam')}
      />
    </DividedCard>
  );
}

function LinkRow({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <PressSurface
      once
      role="button"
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
