import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { Text } from '../text/Text';
import { fonts, radius, themed, typography } from '../theme/theme';

export type PillTone = 'neutral' | 'accent' | 'success' | 'warning' | 'danger' | 'ai' | 'info' | 'water';

export type PillProps = {
  label: string;
  tone?: PillTone;
  icon?: IconName;
  /** Stands before the words, for a state that lasts. */
  dot?: boolean;
};

/** A small status label. */
export function Pill({ label, tone = 'neutral', icon, dot = false }: PillProps) {
  const tones = useTones();
  const { background, foreground } = tones[tone];
  return (
    <View style={styles.place}>
      <View style={[styles.pill, { backgroundColor: background }]}>
        {dot && <View style={[styles.dot, { backgroundColor: foreground }]} />}
        {icon && <Icon name={icon} size={12} strokeWidth={2.5} color={foreground} />}
        <Text style={[styles.label, { color: foreground }]}>{label}</Text>
      </View>
    </View>
  );
}

const useTones = themed(
  (colors): Record<PillTone, { background: string; foreground: string }> => ({
    neutral: { background: colors.surfaceHigh, foreground: colors.textSecondary },
    accent: { background: colors.accentSoft, foreground: colors.accentText },
    success: { background: colors.successSoft, foreground: colors.successText },
    warning: { background: colors.warningSoft, foreground: colors.warningText },
    danger: { background: colors.dangerSoft, foreground: colors.dangerText },
    ai: { background: colors.aiAccentSoft, foreground: colors.aiText },
    info: { background: colors.infoSurface, foreground: colors.accentText },
    water: { background: `${colors.cyan}29`, foreground: colors.textPrimary },
  }),
);

const styles = StyleSheet.create({
  // No wider than its words below other lines, and in the middle of a row that asks for that.
  place: { flexDirection: 'row', alignItems: 'flex-start', maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: radius.pill,
  },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { ...typography.caption, flexShrink: 1, fontFamily: fonts.bodyBold },
});
