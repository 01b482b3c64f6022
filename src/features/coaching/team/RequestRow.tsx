import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { RelationshipState } from './RelationshipStatus';
import { requestSummary, statusPresentation } from './relationshipGroups';
import { serviceLabelKey } from './serviceLabelKey';

/** A request that is over, with the way to what became of it. */
export function RequestRow(relationship: CoachingRelationship) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { relationshipId, professionalFullName: name, serviceType } = relationship;
  const state = translate(statusPresentation(relationship).textKey);
  return (
    <PressSurface
      once
      aria-label={translate('ui.coaching.professionalRelationship.requestRowA11y', { name, state })}
      onPress={() => navigate('RequestStatus', { relationshipId })}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <View style={styles.texts}>
        <RelationshipState {...relationship} />
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.text}>
          {requestSummary(relationship) || translate(serviceLabelKey(serviceType))}
        </Text>
      </View>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    texts: { flex: 1, gap: 2 },
    name: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
