import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../buttons/PressSurface';
import { Icon, type IconName } from '../../Icon';
import { WrappingRow } from '../../layout/WrappingRow';
import { Text } from '../../text/Text';
import { useTextScale } from '../../theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../theme/theme';

type SettingRowProps = {
  title: string;
  subtitle?: string;
  icon?: IconName;
  /** Of the icon. */
  tint?: string;
  /** What is set at present. */
  value?: string;
  /** Stands at the end in place of the value and the chevron. */
  right?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  danger?: boolean;
};

export function SettingRow({
  title,
  subtitle,
  icon,
  tint,
  value,
  right,
  onPress,
  disabled = false,
  danger = false,
}: SettingRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const maxWidth = VALUE_WIDTH * useTextScale();
  const content = (
    <>
      {icon && <Icon name={icon} size={18} color={danger ? colors.danger : (tint ?? colors.textSecondary)} />}
      <WrappingRow
        end={
          right === undefined && value ? (
            <Text numberOfLines={1} style={[styles.value, { maxWidth }]}>
              {value}
            </Text>
          ) : (
            right
          )
        }
      >
        <Text style={[styles.title, danger && styles.danger]}>{title}</Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </WrappingRow>
      {right === undefined && onPress && <Icon name="chevron-right" size={16} color={colors.textMuted} />}
    </>
  );

  if (!onPress || disabled) {
    return (
      <View aria-disabled={disabled} style={[styles.row, styles.content, disabled && styles.disabled]}>
        {content}
      </View>
    );
  }
  return (
    <PressSurface
      aria-label={value ? `${title}, ${value}` : title}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      {content}
    </PressSurface>
  );
}

const VALUE_WIDTH = 150;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: 52 },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    disabled: { opacity: 0.55 },
    title: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textPrimary },
    danger: { color: colors.danger },
    subtitle: { ...typography.meta, color: colors.textMuted },
    value: { ...typography.meta, fontSize: 13, color: colors.textMuted },
  }),
);
