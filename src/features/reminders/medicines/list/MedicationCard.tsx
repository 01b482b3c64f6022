import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type Medication, medicationAdherenceQuery } from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { useCardStyles } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { adherenceLine, detailLine, scheduleLine } from './cardWords';

type MedicationCardProps = { medicine: Medication; onPress: () => void };

export function MedicationCard({ medicine, onPress }: MedicationCardProps) {
  const { colors } = useTheme();
  const cardStyles = useCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { id, name, dosage, isActive } = medicine;
  const history = useHistoryLine(id);
  return (
    <PressSurface
      aria-label={translate('ui.more.medicationList.cardA11y', {
        name: [name, dosage].filter(Boolean).join(', '),
      })}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={cardStyles.filled}
      contentStyle={styles.content}
    >
      <Icon name="pill" size={20} color={colors.pink} />
      <View style={styles.lines}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.detail}>{detailLine(medicine)}</Text>
        {!isActive && <Pill label={translate('ui.more.medicationList.paused')} />}
        <Text style={styles.detail}>{scheduleLine(medicine)}</Text>
        {history && <Text style={styles.history}>{history}</Text>}
      </View>
      <Icon name="chevron-right" size={20} color={colors.textMuted} />
    </PressSurface>
  );
}

/** Nothing where the history can't be had: the card says enough without it. */
const useHistoryLine = (medicationId: string) => {
  const translate = useTranslate();
  const answer = useQuery(medicationAdherenceQuery(medicationId));
  if (shouldShowError(answer)) return null;
  return answer.data ? adherenceLine(answer.data) : translate('ui.more.medicationList.loadingHistory');
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1, gap: spacing.xs },
    name: { ...typography.h3, color: colors.textPrimary },
    detail: { ...typography.bodySmall, color: colors.textSecondary },
    history: { ...typography.meta, color: colors.textMuted },
  }),
);
