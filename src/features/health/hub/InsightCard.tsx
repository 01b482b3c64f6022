import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Card } from '../../../ui/cards/Card';
import { AiMark } from '../../../ui/marks/AiMark';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

export function InsightCard({ text }: { text: string }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <View style={styles.square}>
        <AiMark size={18} sparkColor={colors.textOnAccent} />
      </View>
      <View style={styles.lines}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {translate('ui.recover.recover.aiInsight', { brand: BRAND_NAME.toUpperCase() })}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', gap: 12 },
    square: {
      width: 30,
      height: 30,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.accent,
    },
    lines: { flex: 1, gap: 2 },
    title: { ...typography.caption, color: colors.accentText },
    text: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
