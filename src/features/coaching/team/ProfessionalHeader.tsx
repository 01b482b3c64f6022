import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { ProfessionalAvatar } from '../page/ProfessionalAvatar';
import { roleLine } from '../page/roleLine';
import { listedProfileQuery } from './listedProfileQuery';

/** Who it is, with the way to the profile. */
export function ProfessionalHeader({
  professionalId,
  professionalFullName,
  serviceType,
}: CoachingRelationship) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const lines = useListLineLimit();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { data: profile } = useQuery(listedProfileQuery(professionalId));
  const name = professionalFullName;
  const role = translate(roleLine([serviceType]));
  const years = profile?.yearsExperience ?? null;
  const details = [
    years !== null && translate('ui.coaching.professionalRelationship.yearsExp', { count: years }),
    profile && translate('ui.coaching.professionalRelationship.publicId', { id: profile.publicId }),
  ].filter(Boolean);
  return (
    <PressSurface
      once
      aria-label={translate('ui.coaching.professionalRelationship.headerA11y', { name, role })}
      onPress={() => navigate('CoachProfileDetail', { professionalId })}
      radius={radius.md}
      pressedOpacity={0.8}
      contentStyle={styles.row}
    >
      <ProfessionalAvatar
        professionalId={professionalId}
        name={name}
        photoVersion={profile?.photoVersion}
        size={52}
      />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <ListName style={styles.name}>{name}</ListName>
          {profile && profile.certifications.length > 0 && (
            <Icon name="shield-check" size={16} color={colors.accentText} />
          )}
        </View>
        <Text style={styles.text}>{role}</Text>
        {details.length > 0 && (
          <Text numberOfLines={lines} style={styles.text}>
            {details.join(' · ')}
          </Text>
        )}
      </View>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs },
    texts: { flex: 1 },
    heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    name: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
