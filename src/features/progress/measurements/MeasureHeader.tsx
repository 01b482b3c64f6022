import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { IconButton } from '../../../ui/buttons/IconButton';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, touch, typography } from '../../../ui/theme/theme';

type MeasureHeaderProps = {
  title: string;
  subtitle?: string;
  onBack: () => void;
  /** Stands at the end of the row. */
  right?: ReactNode;
};

export function MeasureHeader({ title, subtitle, onBack, right }: MeasureHeaderProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <IconButton
          icon="chevron-left"
          accessibilityLabel={translate('ui.components.measureUi.back')}
          size={32}
          iconSize={16}
          onPress={onBack}
        />
        <Text maxFontSizeMultiplier={1.25} role="heading" aria-level={1} style={styles.title}>
          {title}
        </Text>
        {right}
      </View>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { paddingTop: spacing.xs, paddingBottom: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: touch.min },
    title: { ...typography.h2, flex: 1, color: colors.textPrimary },
    subtitle: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
