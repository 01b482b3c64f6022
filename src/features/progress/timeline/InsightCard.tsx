import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type InsightCardProps = {
  caption?: string;
  text: string;
  /** What the sentence rests on. */
  children?: ReactNode;
};

export function InsightCard({ caption, text, children }: InsightCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Icon name="sparkles" size={18} color={colors.aiAccent} />
      <View style={styles.words}>
        {caption && <Text style={styles.caption}>{caption}</Text>}
        <Text style={styles.text}>{text}</Text>
        {children}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      gap: 12,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.aiBorder,
      borderRadius: radius.card,
      backgroundColor: colors.aiSurface,
    },
    words: { flex: 1, gap: spacing.xs },
    caption: { fontFamily: fonts.bodyBold, fontSize: 13, lineHeight: 18, color: colors.aiText },
    text: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
