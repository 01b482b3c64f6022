import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Icon, type IconName } from '../Icon';
import { ShortLabel } from '../text/ShortLabel';
import { spokenLabelProps } from '../text/spokenLabelProps';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../theme/theme';
import { MetricValue } from './MetricValue';

type StatTileProps = {
  icon: IconName;
  label: string;
  value: string | number;
  unit?: string;
  tint?: string;
  tintSoft?: string;
  /** How the figure changed, already written out. */
  delta?: string;
  /** Whether the change is good news, not whether the figure rose. */
  deltaTone?: 'up' | 'down' | 'neutral';
  style?: StyleProp<ViewStyle>;
};

const DELTA_TONES = {
  up: { color: 'successText', spokenKey: 'ui.components.statTile.improvingA11y' },
  down: { color: 'dangerText', spokenKey: 'ui.components.statTile.worseA11y' },
  neutral: { color: 'textMuted', spokenKey: undefined },
} as const;

export function StatTile({
  icon,
  label,
  value,
  unit,
  tint,
  tintSoft,
  delta,
  deltaTone = 'neutral',
  style,
}: StatTileProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const tone = DELTA_TONES[deltaTone];
  return (
    <View style={[styles.tile, style]}>
      <View style={[styles.well, { backgroundColor: tintSoft ?? colors.accentSoft }]}>
        <Icon name={icon} size={18} color={tint ?? colors.accent} />
      </View>
      <MetricValue value={value} unit={unit} />
      <ShortLabel style={styles.label}>{label}</ShortLabel>
      {delta ? (
        <Text
          {...spokenLabelProps(tone.spokenKey ? translate(tone.spokenKey, { delta }) : delta, delta)}
          numberOfLines={1}
          style={[styles.delta, { color: colors[tone.color] }]}
        >
          {delta}
        </Text>
      ) : null}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: {
      flex: 1,
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    well: { width: 36, height: 36, borderRadius: radius.sm, alignItems: 'center', justifyContent: 'center' },
    label: { ...typography.caption, color: colors.textMuted, textTransform: 'uppercase' },
    delta: { ...typography.caption, fontFamily: fonts.bodySemi },
  }),
);
