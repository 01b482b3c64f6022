import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { IconButton } from '../../../ui/buttons/IconButton';
import { Heading } from '../../../ui/text/Heading';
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
        <Heading level={1} size="h2" maxFontSizeMultiplier={1.25} style={styles.title}>
          {title}
        </Heading>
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
    title: { flex: 1 },
    subtitle: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
