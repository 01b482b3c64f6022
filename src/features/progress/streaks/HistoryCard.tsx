import { StyleSheet, View } from 'react-native';
import { Rect } from 'react-native-svg';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { ChartImage } from '../../../ui/charts/ChartImage';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { HISTORY_WEEKS, heatColor, historyWeeks } from './activeDays';

const GAP = 3;

/** The last weeks side by side, a square for each day. */
export function HistoryCard({ counts }: { counts: ReadonlyMap<string, number> }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const width = useChartWidth();
  const weeks = historyWeeks(useLocalDate());
  const step = (width + GAP) / HISTORY_WEEKS;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Heading>{translate('ui.more.streakTracker.historyTitle')}</Heading>
        <Text style={styles.note}>{translate('ui.more.streakTracker.historyCaption')}</Text>
      </View>
      <ChartImage
        width={width}
        height={step * 7 - GAP}
        spoken={translate('ui.more.streakTracker.historyA11y', { weeks: HISTORY_WEEKS })}
      >
        {weeks.flatMap((week, column) =>
          week.map(
            (date, row) =>
              date && (
                <Rect
                  key={date}
                  x={column * step}
                  y={row * step}
                  width={step - GAP}
                  height={step - GAP}
                  rx={3}
                  fill={heatColor(counts.get(date) ?? 0, colors)}
                />
              ),
          ),
        )}
      </ChartImage>
      <View style={styles.row}>
        <Text style={styles.note}>{translate('ui.more.streakTracker.loggedActivity')}</Text>
        <Text style={styles.note}>{translate('ui.more.streakTracker.restDay')}</Text>
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
