import { StyleSheet, View } from 'react-native';
import type { ProfessionalProfile } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Icon, type IconName } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { useLargeWords } from '../../../../ui/theme/textScale';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';

export function Figures({ yearsExperience, totalClients, pastSessions }: ProfessionalProfile) {
  const styles = useStyles();
  const translate = useTranslate();
  const isKnown = yearsExperience !== null;
  return (
    <Card style={useLargeWords() ? styles.stack : styles.row}>
      <Stat
        icon="trophy"
        value={isKnown ? String(yearsExperience) : '—'}
        unit={
          isKnown ? translate('ui.coaching.coachProfileDetail.yrs', { count: yearsExperience }) : undefined
        }
        label={translate('coaching.profile.yearsExp')}
      />
      <View style={styles.rule} />
      <Stat icon="users" value={String(totalClients)} label={translate('coaching.profile.clients')} />
      <View style={styles.rule} />
      <Stat
        icon="calendar"
        value={String(pastSessions)}
        label={translate('ui.coaching.coachProfileDetail.sessionsHeld')}
      />
    </Card>
  );
}

type StatProps = { icon: IconName; value: string; unit?: string; label: string };

function Stat({ icon, value, unit, label }: StatProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <View
      accessible
      role="img"
      aria-label={`${label}: ${unit ? `${value} ${unit}` : value}`}
      style={[styles.stat, !useLargeWords() && styles.third]}
    >
      <Icon name={icon} size={18} color={colors.accentText} />
      <Text style={styles.value}>
        {value}
        {unit ? <Text style={styles.unit}> {unit}</Text> : null}
      </Text>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', paddingHorizontal: spacing.sm },
    stack: { gap: spacing.sm },
    rule: { width: 1, backgroundColor: colors.border },
    stat: { alignItems: 'center', gap: 2, paddingHorizontal: spacing.xs },
    third: { flex: 1 },
    value: { ...typography.h2, fontFamily: fonts.displayBold, color: colors.textPrimary },
    unit: { fontFamily: fonts.body, fontSize: 13 },
    label: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
  }),
);
