import { StyleSheet } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../ui/theme/theme';
import { type CycleTodayLineInfo, todayLine } from './diary/cycleSummary';
import { useCycle } from './diary/useCycle';

/** One line on Today, on the days on which there is something to say. */
export function CycleTodayLine({ onOpen }: { onOpen: () => void }) {
  const { visible, doc, summary } = useCycle();
  const line = visible ? todayLine(doc, summary) : null;
  return line && <Line line={line} onOpen={onOpen} />;
}

function Line({ line, onOpen }: { line: CycleTodayLineInfo; onOpen: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const text =
    line.kind === 'running'
      ? translate('ui.cycle.status.periodDay', { day: line.day })
      : line.days === 0
        ? translate('ui.cycle.entry.dueToday')
        : translate('ui.cycle.entry.due', { count: line.days });
  return (
    <PressSurface
      aria-label={text}
      onPress={onOpen}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.line}
      contentStyle={styles.content}
    >
      <Icon name="droplet" color={colors.onTertiaryContainer} />
      <Text style={styles.text}>{text}</Text>
      <Icon name="chevron-right" color={colors.onTertiaryContainer} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { minHeight: touch.min, backgroundColor: colors.tertiaryContainer },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm + spacing.xs,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    text: { ...typography.label, flex: 1, color: colors.onTertiaryContainer },
  }),
);
