import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type SecurityCardProps = {
  icon: IconName;
  tone: 'accent' | 'success';
  title: string;
  subtitle: string;
  /** Stands at the end of the first row. */
  right?: ReactNode;
  children?: ReactNode;
};

/** One of the things that guard the account. */
export function SecurityCard({ icon, tone, title, subtitle, right, children }: SecurityCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const tint =
    tone === 'accent'
      ? { background: colors.accentSoft, icon: colors.onPrimaryContainer }
      : { background: colors.successSoft, icon: colors.successText };
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <View style={[styles.tile, { backgroundColor: tint.background }]}>
          <Icon name={icon} size={18} color={tint.icon} />
        </View>
        <WrappingRow end={right}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </WrappingRow>
      </View>
      {children}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    tile: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm },
    title: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
