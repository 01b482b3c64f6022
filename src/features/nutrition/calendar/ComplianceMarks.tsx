import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import type { ComplianceBand } from './compliance';
import { complianceColor, complianceLabelKey, complianceSoft, complianceTextColor } from './complianceLook';
import { BALANCE_BANDS } from './monthBalance';

const DOT = 8;

/**
 * A day in progress has an open ring: under some accents its colour is near that of a day on target. One over target stands on
 * its tip: whoever can't tell red from green would take it for a good one.
 */
export function ComplianceDot({ band }: { band: ComplianceBand }) {
  const { colors } = useTheme();
  const color = complianceColor(band, colors);
  return (
    <View
      style={[
        dots.dot,
        { borderColor: color },
        band !== 'inProgress' && { backgroundColor: color },
        band === 'over' && dots.over,
      ]}
    />
  );
}

const dots = StyleSheet.create({
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, borderWidth: 2 },
  over: { borderRadius: 0, transform: [{ rotate: '45deg' }] },
});

/** What the dots of the calendar mean. */
export function CalendarLegend({ withInProgress = false }: { withInProgress?: boolean }) {
  const styles = useStyles();
  const translate = useTranslate();
  const bands: readonly ComplianceBand[] = withInProgress ? [...BALANCE_BANDS, 'inProgress'] : BALANCE_BANDS;
  return (
    <View style={styles.legend}>
      {bands.map((band) => (
        <View key={band} style={styles.entry}>
          <ComplianceDot band={band} />
          <Text style={styles.text}>{translate(complianceLabelKey(band))}</Text>
        </View>
      ))}
    </View>
  );
}

export function ComplianceBadge({ compliance }: { compliance: ComplianceBand }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={[styles.badge, { backgroundColor: complianceSoft(compliance, colors) }]}>
      <ComplianceDot band={compliance} />
      <Text style={[styles.badgeText, { color: complianceTextColor(compliance, colors) }]}>
        {translate(complianceLabelKey(compliance))}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    legend: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      columnGap: spacing.md,
      rowGap: spacing.xs,
    },
    entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { ...typography.meta, color: colors.textMuted },
    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 10,
      paddingVertical: spacing.xs,
      borderRadius: radius.pill,
    },
    badgeText: { ...typography.caption, fontFamily: fonts.bodySemi },
  }),
);
