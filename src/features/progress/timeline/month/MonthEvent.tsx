import { StyleSheet, View } from 'react-native';
import type { TimelineEvent } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, restOfLine, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { EvidencePill } from '../EvidencePill';
import { CATEGORY_COLOR, CATEGORY_LABEL, fmtDate } from '../timelineFormat';

type MonthEventProps = { event: TimelineEvent; onPress: () => void };

export function MonthEvent({ event, onPress }: MonthEventProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { title, detail, occurredAt, category, evidence } = event;
  return (
    <PressSurface
      aria-label={title}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: colors[CATEGORY_COLOR[category]] }]} />
        <Text style={[styles.quiet, styles.caption]}>
          {fmtDate(occurredAt, { month: 'short', day: 'numeric' })} · {translate(CATEGORY_LABEL[category])}
        </Text>
        <EvidencePill evidence={evidence} />
      </View>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.quiet}>{detail}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    content: { gap: spacing.xs, padding: spacing.md },
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    dot: { width: 7, height: 7, borderRadius: 4 },
    caption: restOfLine,
    quiet: { ...typography.meta, color: colors.textSecondary },
    title: { fontFamily: fonts.bodyBold, fontSize: 15, lineHeight: 21, color: colors.textPrimary },
  }),
);
