import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { LabelSurface } from '../../buttons/LabelSurface';
import { Icon, type IconName } from '../../Icon';
import { fonts, radius, themed, touch, useTheme } from '../../theme/theme';

type ActionRowProps = {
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
    <LabelSurface
      label={loading ? translate('ui.components.settingsParts.pleaseWait') : label}
      aria-label={label}
      mark={icon && <Icon name={icon} size={16} color={danger ? colors.dangerText : colors.textPrimary} />}
      aria-busy={loading}
      disabled={loading}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.85}
      style={[styles.button, danger && styles.dangerButton, loading && styles.loading]}
      labelStyle={[styles.label, danger && styles.dangerLabel]}
    />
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
    label: { fontFamily: fonts.bodyBold, fontSize: 13 },
    dangerLabel: { color: colors.dangerText },
  }),
);
