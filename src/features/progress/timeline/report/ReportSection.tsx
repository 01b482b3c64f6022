import { StyleSheet, View } from 'react-native';
import type { JourneyReport } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { isMeasured } from '../timelineFormat';

type ReportSectionProps = JourneyReport['sections'][number] & { number: number };

export function ReportSection({ number, title, lines, emptyNote }: ReportSectionProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {translate('ui.timeline.timelineReport.sectionHeading', { number, title })}
      </Text>
      {lines.length === 0 && <Text style={styles.empty}>{emptyNote}</Text>}
      {lines.map(({ text, evidence }) => (
        <View accessible key={text} style={styles.row}>
          <Text style={isMeasured(evidence) ? styles.measured : styles.estimated}>
            {isMeasured(evidence) ? '✓ ' : '~ '}
          </Text>
          <Text style={styles.line}>{text}</Text>
        </View>
      ))}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    heading: { ...typography.h3, color: colors.textPrimary },
    empty: { ...typography.bodySmall, color: colors.textMuted },
    row: { flexDirection: 'row' },
    line: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    measured: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.successText },
    estimated: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.warningText },
  }),
);
