import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

type SummaryCardProps = {
  title?: string;
  /** Before the title. */
  icon?: IconName;
  tone?: 'neutral' | 'accent' | 'warning';
  children: ReactNode;
};

export function SummaryCard({ title, icon, tone = 'neutral', children }: SummaryCardProps) {
  const { background, border, text } = useTones()[tone];
  return (
    <View style={[styles.card, { backgroundColor: background, borderColor: border }]}>
      {title ? (
        <View style={styles.top}>
          {icon && <Icon name={icon} size={16} color={text} />}
          <Text role="heading" aria-level={3} style={[styles.title, { color: text }]}>
            {title}
          </Text>
        </View>
      ) : null}
      {children}
    </View>
  );
}

const useTones = themed((colors) => ({
  neutral: { background: colors.surface, border: colors.border, text: colors.textPrimary },
  accent: { background: colors.infoSurface, border: colors.infoBorder, text: colors.accentText },
  warning: { background: colors.warningSoft, border: colors.warning, text: colors.warningText },
}));

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.md, borderWidth: 1, borderRadius: radius.large },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { ...typography.bodySmall, flexShrink: 1, fontFamily: fonts.bodySemi },
});
