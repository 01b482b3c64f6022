import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { WrappingRow } from '../layout/WrappingRow';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { spacing, themed, typography, useTheme } from '../theme/theme';

type CardHeaderProps = {
  title: string;
  icon?: IconName;
  iconColor?: string;
  /** Stands before the title in place of an icon. */
  badge?: ReactNode;
  /** Quiet words at the end. */
  note?: string;
  /** Stands at the end, such as a link. */
  end?: ReactNode;
  /** Cards that lead somewhere show it. */
  opens?: boolean;
};

export function CardHeader({ title, icon, iconColor, badge, note, end, opens = false }: CardHeaderProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {badge ?? (icon && <Icon name={icon} size={20} color={iconColor} />)}
      <WrappingRow
        minTextWidth={60}
        end={
          <>
            {note ? <Text style={styles.note}>{note}</Text> : null}
            {end}
          </>
        }
      >
        <Heading>{title}</Heading>
      </WrappingRow>
      {opens && <Icon name="chevron-right" size={18} color={colors.textMuted} />}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    note: { ...typography.meta, flexShrink: 1, color: colors.textMuted, textAlign: 'right' },
  }),
);
