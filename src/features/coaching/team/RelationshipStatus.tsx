import { StyleSheet, View } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { statusNote, statusPresentation } from './relationshipGroups';
import { serviceLabelKey } from './serviceLabelKey';

const STEPS = ['requested', 'accepted', 'awaiting_payment', 'activating', 'active'] as const;

export function RelationshipState(relationship: Pick<CoachingRelationship, 'status' | 'stuck'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const { icon, color, textKey } = statusPresentation(relationship);
  return (
    <View style={styles.state}>
      <Icon name={icon} size={16} color={colors[color]} />
      <Text style={[styles.stateText, { color: colors[color] }]}>{translate(textKey)}</Text>
    </View>
  );
}

/** For what the member can only wait for, or look back on. */
export function RelationshipStatus(relationship: CoachingRelationship) {
  const styles = useStyles();
  const translate = useTranslate();
  const { status, professionalFullName, serviceType, paymentId } = relationship;
  const current = (STEPS as readonly string[]).indexOf(status);
  return (
    <View style={styles.lines}>
      <RelationshipState {...relationship} />
      <Text style={styles.name}>{professionalFullName}</Text>
      <Text style={styles.text}>{translate(serviceLabelKey(serviceType))}</Text>
      {current >= 0 && (
        <View style={styles.steps}>
          {STEPS.map((step, index) => (
            <Pill
              key={step}
              label={translate(`coaching.relationship.step.${step}`)}
              tone={index < current ? 'success' : index === current ? 'warning' : 'neutral'}
              icon={index < current ? 'check' : undefined}
            />
          ))}
        </View>
      )}
      <Text style={styles.text}>{translate(statusNote(relationship))}</Text>
      {paymentId && (
        <Text selectable style={styles.text}>
          {translate('coaching.relationship.paymentId', { id: paymentId })}
        </Text>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    lines: { gap: spacing.xs },
    state: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    stateText: { ...typography.meta, flexShrink: 1, fontFamily: fonts.bodySemi },
    name: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginVertical: spacing.xs },
  }),
);
