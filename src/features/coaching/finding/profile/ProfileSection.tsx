import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';

type ProfileSectionProps = { title: string; side?: string; children: ReactNode };

/** One subject of a profile, with a word about it beside its title. */
export function ProfileSection({ title, side, children }: ProfileSectionProps) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <Heading level={3}>{title}</Heading>
        {side ? <Text style={styles.side}>{side}</Text> : null}
      </View>
      {children}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm + spacing.xs },
    heading: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    side: { ...typography.meta, color: colors.accentText },
  }),
);
