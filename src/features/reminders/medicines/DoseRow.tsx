import { StyleSheet } from 'react-native';
import type { DueDose } from '../../../api/reminders/medications';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Icon, type IconName } from '../../../ui/Icon';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { dueStatusLabel, dueStatusTone } from './dueStatus';

type DoseRowProps = {
  dose: DueDose;
  icon: IconName;
  title: string;
  detail?: string;
  spoken: string;
  onPress: () => void;
};

export function DoseRow({ dose, icon, title, detail, spoken, onPress }: DoseRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={spoken}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <Icon name={icon} size={20} color={colors.pink} />
      <WrappingRow minTextWidth={140} end={<Pill label={dueStatusLabel(dose)} tone={dueStatusTone(dose)} />}>
        <Text style={styles.title}>{title}</Text>
        {detail && <Text style={styles.detail}>{detail}</Text>}
      </WrappingRow>
      <Icon name="chevron-right" size={20} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: touch.min },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: spacing.sm },
    title: { ...typography.h3, color: colors.textPrimary },
    detail: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
