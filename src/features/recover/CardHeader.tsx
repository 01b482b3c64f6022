import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { spacing, themed, typography, useTheme } from '../../ui/theme';

type CardHeaderProps = {
  title: string;
  icon?: IconName;
  iconColor?: string;
  /** Quiet words at the end. */
  note?: string;
  /** Cards that lead somewhere show it. */
  opens?: boolean;
};

export function CardHeader({ title, icon, iconColor, note, opens = false }: CardHeaderProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {icon && <Icon name={icon} size={20} color={iconColor} />}
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {note ? <Text style={styles.note}>{note}</Text> : null}
      {opens && <Icon name="chevron-right" size={18} color={colors.textMuted} />}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    note: { ...typography.meta, flexShrink: 1, color: colors.textMuted, textAlign: 'right' },
  }),
);
