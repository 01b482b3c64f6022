import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Measurement } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { fonts, layout, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';
import { changeArrow, measureDateInYear, trimLen } from '../measurementTexts';
import { PartChart } from './PartChart';
import { partFacts } from './partFacts';
import { ValueList } from './ValueList';

export type PartDetailsProps = {
  part: PartKey;
  entries: readonly Measurement[];
  /** The entry that the page counts changes from. */
  since: Measurement | undefined;
  heightCm: number | null | undefined;
  onHowTo: (part: PartKey) => void;
};

/** How one part has changed, with every value of it. */
export function PartDetails({ part, entries, since, heightCm, onHowTo }: PartDetailsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { width } = useWindowDimensions();
  const { label: labelKey, site, tip } = MEASUREMENT_PARTS[part];
  const { latest, reference, change, points, weeks, newestFirst } = partFacts(entries, part, {
    since,
    units,
  });
  if (!latest) {
    return (
      <Text style={styles.summary}>
        {translate('ui.components.measurementPartSheet.notMeasuredWithTip', { tip: translate(tip) })}
      </Text>
    );
  }

  const { len, lenUnit, heightText } = units;
  const label = translate(labelKey);
  const now = translate('ui.components.measurementPartSheet.now', {
    value: trimLen(len(latest.value)),
    unit: lenUnit,
  });
  const arrow = changeArrow(change);
  const sinceThen = reference
    ? translate('ui.components.measurementPartSheet.changeSince', {
        change: arrow === '—' ? translate('ui.components.measurementPartSheet.noChange') : arrow,
        date: measureDateInYear(reference.at, 'dm'),
      })
    : translate('ui.components.measurementPartSheet.firstLog');
  const exactly = (value: number) => `${value.toFixed(1)} ${lenUnit}`;
  return (
    <>
      <Text style={styles.summary}>{`${now} · ${sinceThen}`}</Text>
      {points.length > 1 && (
        <Card style={styles.chart}>
          <Text role="heading" aria-level={3} style={styles.heading}>
            {weeks >= 2
              ? translate('ui.components.measurementPartSheet.lastWeeks', { n: weeks })
              : translate('ui.components.measurementPartSheet.lastEntries', { n: points.length })}
          </Text>
          <PartChart
            points={points}
            markAt={reference?.at}
            width={Math.min(width, layout.maxContentWidth) - 70}
            label={translate('ui.components.measurementPartSheet.chartA11y', {
              part: label,
              n: points.length,
              from: exactly(points[0]!.value),
              to: exactly(points.at(-1)!.value),
            })}
          />
        </Card>
      )}
      <ValueList rows={newestFirst.map(({ value, at }) => ({ at, text: exactly(len(value)) }))} />
      {part === 'waist' && !!heightCm && (
        <Card style={styles.ratio}>
          <View style={styles.ratioRow}>
            <Text style={styles.heading}>
              {translate('ui.components.measurementPartSheet.waistToHeight')}
            </Text>
            <Text style={styles.heading}>{(latest.value / heightCm).toFixed(2)}</Text>
          </View>
          <Text style={styles.note}>
            {translate('ui.components.measurementPartSheet.waistToHeightNote', {
              height: heightText(heightCm),
            })}
          </Text>
        </Card>
      )}
      <TextLink
        label={translate('ui.components.measurementPartSheet.howToMeasure', {
          part: translate(site).toLowerCase(),
        })}
        onPress={() => onHowTo(part)}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    summary: { ...typography.body, color: colors.textSecondary },
    chart: { gap: spacing.sm, paddingHorizontal: 19 },
    heading: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    ratio: { gap: spacing.xs },
    ratioRow: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
