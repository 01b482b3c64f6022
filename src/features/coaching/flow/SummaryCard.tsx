import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

type SummaryCardProps = {
  title?: string;
  tone?: 'neutral' | 'accent' | 'warning';
  children: ReactNode;
};

export function SummaryCard({ title, tone = 'neutral', children }: SummaryCardProps) {
  const { background, border, text } = useTones()[tone];
  return (
    <View style={[styles.card, { backgroundColor: background, borderColor: border }]}>
      {title ? (
        <Text role="heading" aria-level={3} style={[styles.title, { color: text }]}>
          {title}
        </Text>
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
  title: { ...typography.bodySmall, fontFamily: fonts.bodySemi },
});
