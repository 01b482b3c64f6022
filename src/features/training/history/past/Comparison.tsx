import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { dateInWords } from '../../../../lib/dates/dateInWords';
import type { WeightUnit } from '../../../../lib/measures/weight';
import { Card } from '../../../../ui/cards/Card';
import { BroughtIntoView, type ListAround } from '../../../../ui/screen/BroughtIntoView';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { detailOf, type HistoryItem } from './historyItems';

type ComparisonProps = {
  /** What the member compares, the newer one first; empty until two are chosen. */
  items: HistoryItem[];
  unit: WeightUnit;
  list: ListAround;
};

/** Stands above the list in which the two are chosen. */
export function Comparison({ items, unit, list }: ComparisonProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <BroughtIntoView list={list} isPassable>
        <Text style={styles.line}>{translate('ui.train.workoutHistory.compareHint')}</Text>
      </BroughtIntoView>
      {items.length === 2 && (
        <BroughtIntoView key={items.map(({ id }) => id).join()} list={list}>
          <Card style={styles.card}>
            <Heading>{translate('ui.train.workoutHistory.comparisonHeading')}</Heading>
            <View style={styles.columns}>
              {items.map((item) => (
                <View key={item.id} style={styles.column}>
                  <Text style={styles.name}>{item.title}</Text>
                  <Text style={styles.line}>{dateInWords(item.date, {})}</Text>
                  <Text style={styles.line}>
                    {item.durationMinutes === null
                      ? translate('ui.train.workoutHistory.statusInProgress')
                      : translate('ui.train.workoutHistory.minutes', { minutes: item.durationMinutes })}
                  </Text>
                  <Text style={styles.line}>{detailOf(item, unit)}</Text>
                </View>
              ))}
            </View>
          </Card>
        </BroughtIntoView>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    columns: { flexDirection: 'row', gap: spacing.md },
    column: { flex: 1, gap: 2 },
    name: { ...typography.label, color: colors.textPrimary },
    line: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
