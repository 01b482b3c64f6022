import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

const Badge = ({ icon }: { icon: IconName }) => {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.badge}>
      <Icon name={icon} size={16} color={colors.warningText} />
    </View>
  );
};

export const HeartNotice = () => {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View role="alert" aria-live="polite" style={styles.panel}>
      <View style={styles.line}>
        <Badge icon="alert-triangle" />
        <View style={styles.texts}>
          <Text style={styles.title}>{translate('ui.onboarding.safety.heartSelected')}</Text>
          <Text style={styles.text}>
            {translate('ui.onboarding.safety.heartWarning', { brand: BRAND_NAME })}
          </Text>
        </View>
      </View>
      <View style={[styles.line, styles.preview]}>
        <Badge icon="check" />
        <Text style={[styles.text, styles.texts]}>{translate('ui.onboarding.safety.planPreview')}</Text>
      </View>
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    panel: {
      gap: spacing.md,
      marginTop: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.warning,
      borderRadius: radius.card,
      backgroundColor: colors.warningSoft,
    },
    line: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm + spacing.xs },
    preview: { alignItems: 'center' },
    badge: {
      width: 32,
      height: 32,
      borderRadius: 16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.warningSoft,
    },
    texts: { flex: 1, gap: spacing.xs },
    title: { fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
