import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../../ui/cards/Card';
import type { IconName } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, themed, typography } from '../../../../ui/theme/theme';
import { DeviceTile } from '../DeviceTile';

type DeviceRowProps = { name: string; subtitle: string; icon?: IconName; right?: ReactNode };

export function DeviceRow({ name, subtitle, icon = 'watch', right }: DeviceRowProps) {
  const styles = useStyles();
  return (
    <Card variant="outlined" style={styles.card}>
      <DeviceTile icon={icon} />
      <View style={styles.lines}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      {right}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1 },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textMuted },
  }),
);
