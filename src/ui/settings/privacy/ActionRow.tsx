import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../buttons/PressSurface';
import { Icon, type IconName } from '../../Icon';
import { Text } from '../../Text';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../theme';

export type ActionRowProps = {
  label: string;
  icon?: IconName;
  onPress: () => void;
  tone?: 'neutral' | 'danger';
  /** Asks for patience in place of the label and ignores presses. */
  loading?: boolean;
};

export function ActionRow({ label, icon, onPress, tone = 'neutral', loading = false }: ActionRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const danger = tone === 'danger';
  return (
    <PressSurface
      role="button"
      aria-label={label}
      aria-busy={loading}
      disabled={loading}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.85}
      style={[styles.button, danger && styles.dangerButton, loading && styles.loading]}
      contentStyle={styles.content}
    >
      {icon && <Icon name={icon} size={16} color={danger ? colors.dangerText : colors.textPrimary} />}
      <Text style={[styles.label, danger && styles.dangerLabel]}>
        {loading ? translate('ui.components.settingsParts.pleaseWait') : label}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    button: {
      minHeight: touch.min,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    dangerButton: { borderColor: colors.danger, backgroundColor: colors.dangerSoft },
    loading: { opacity: 0.6 },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
    },
    label: { flexShrink: 1, fontFamily: fonts.bodyBold, fontSize: 13, textAlign: 'center' },
    dangerLabel: { color: colors.dangerText },
  }),
);
