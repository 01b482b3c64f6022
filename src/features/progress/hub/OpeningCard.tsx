import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButton } from '../../../ui/cards/CardButton';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type OpeningCardProps = {
  /** Says where it leads; what is written in the card follows. */
  spokenLabel: string;
  start: ReactNode;
  title: string;
  subtitle: string;
  /** Words in place of the arrow. */
  end?: string;
  onPress: () => void;
};

/** A card that is one button, with its latest figures in two lines. */
export function OpeningCard({ spokenLabel, start, title, subtitle, end, onPress }: OpeningCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <CardButton label={spokenLabel} spokenHint={`${title}. ${subtitle}`} onPress={onPress}>
      <View style={styles.row}>
        {start}
        <View style={styles.lines}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
        {end ? (
          <Text style={styles.end}>{end}</Text>
        ) : (
          <Icon name="chevron-right" size={18} color={colors.textMuted} />
        )}
      </View>
    </CardButton>
  );
}

type OpeningTileProps = { icon: IconName; color: string; background: string };

export function OpeningTile({ icon, color, background }: OpeningTileProps) {
  const styles = useStyles();
  return (
    <View style={[styles.tile, { backgroundColor: background }]}>
      <Icon name={icon} size={24} color={color} />
    </View>
  );
}

export const TILE = 48;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    tile: {
      width: TILE,
      height: TILE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    lines: { flex: 1, minWidth: 0, gap: spacing.xs / 2 },
    title: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
    end: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
