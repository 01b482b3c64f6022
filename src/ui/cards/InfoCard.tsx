import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../text/Text';
import { type ColorRoles, radius, spacing, typography, useTheme } from '../theme/theme';

export type InfoCardTone = 'neutral' | 'accent' | 'ai' | 'danger' | 'warning';

type InfoCardProps = {
  title: string;
  /** One paragraph for each text. */
  body: string | readonly string[];
  tone?: InfoCardTone;
  style?: StyleProp<ViewStyle>;
};

const AMBER = '251, 191, 36';

const toneColors = (tone: InfoCardTone, colors: ColorRoles) =>
  ({
    neutral: { background: colors.surface, border: colors.border, title: colors.textPrimary },
    accent: { background: colors.infoSurface, border: colors.infoBorder, title: colors.accent },
    ai: { background: colors.aiSurface, border: colors.aiBorder, title: colors.aiAccent },
    danger: { background: colors.surface, border: colors.danger, title: colors.danger },
    warning: {
      background: `rgba(${AMBER}, 0.08)`,
      border: `rgba(${AMBER}, 0.35)`,
      title: colors.warningText,
    },
  })[tone];

/** A note with a title and paragraphs. */
export function InfoCard({ title, body, tone = 'neutral', style }: InfoCardProps) {
  const { colors } = useTheme();
  const { background, border, title: titleColor } = toneColors(tone, colors);
  const paragraphs = typeof body === 'string' ? [body] : body;
  return (
    <View style={[styles.box, { backgroundColor: background, borderColor: border }, style]}>
      <Text style={[styles.title, { color: titleColor }]}>{title}</Text>
      {paragraphs.map((paragraph) => (
        <Text key={paragraph} style={[styles.paragraph, { color: colors.textSecondary }]}>
          {paragraph}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  title: { ...typography.h3, fontSize: 14 },
  paragraph: { ...typography.body, fontSize: 13, lineHeight: 19 },
});
