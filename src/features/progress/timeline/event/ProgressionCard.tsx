import { StyleSheet, View } from 'react-native';
import type { ProgressionPoint } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { ProgressBar } from '../../../../ui/recover/ProgressBar';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { fmtDate } from '../timelineFormat';
import { changeText, type Progression, pointText, shareOfWay } from './progression';

export function ProgressionCard(progression: Progression) {
  const styles = useStyles();
  const translate = useTranslate();
  const measures = useMeasureUnits();
  const { unit, first, previous, current, percentChange } = progression;
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.timeline.timelineEvent.progressionMilestones')}</Heading>
      {unit === 'kg' && (
        <Row label={translate('ui.timeline.timelineEvent.first')} point={first} unit={unit} />
      )}
      {previous && (
        <Row label={translate('ui.timeline.timelineEvent.previous')} point={previous} unit={unit} />
      )}
      <View style={styles.row}>
        <Text style={[styles.value, styles.now]}>{translate('ui.timeline.timelineEvent.thisMilestone')}</Text>
        <Text style={[styles.value, styles.now]}>
          {pointText(current, unit, measures)}
          {changeText(percentChange)}
        </Text>
      </View>
      <ProgressBar progress={shareOfWay(progression)} height={5} />
    </Card>
  );
}

type RowProps = { label: string; point: ProgressionPoint; unit: Progression['unit'] };

function Row({ label, point, unit }: RowProps) {
  const styles = useStyles();
  const measures = useMeasureUnits();
  return (
    <View style={styles.row}>
      <Text style={styles.label}>
        {label} ({fmtDate(point.at, { month: 'short', year: 'numeric' })})
      </Text>
      <Text style={styles.value}>{pointText(point, unit, measures)}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    label: { ...typography.bodySmall, color: colors.textSecondary },
    value: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.textPrimary },
    now: { color: colors.accentText },
  }),
);
