import { StyleSheet, View } from 'react-native';
import { Avatar } from '../../../ui/marks/Avatar';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type ProfessionalRowProps = { name: string; role: string; size?: number };

export function ProfessionalRow({ name, role, size = 54 }: ProfessionalRowProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Avatar name={name} size={size} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.role}>{role}</Text>
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    texts: { flex: 1 },
    name: { ...typography.h3, color: colors.textPrimary },
    role: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
