import { StyleSheet, View } from 'react-native';
import type { JourneyReport } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { isMeasured } from '../timelineFormat';

type ReportSectionProps = JourneyReport['sections'][number] & { number: number };

export function ReportSection({ number, title, lines, emptyNote }: ReportSectionProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.timeline.timelineReport.sectionHeading', { number, title })}</Heading>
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
    empty: { ...typography.bodySmall, color: colors.textMuted },
    row: { flexDirection: 'row' },
    line: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    measured: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.successText },
    estimated: { ...typography.bodySmall, fontFamily: fonts.bodyBold, color: colors.warningText },
  }),
);
