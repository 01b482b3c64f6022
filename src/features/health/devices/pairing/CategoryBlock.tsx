import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { brandOf, type CatalogDevice, type DeviceCategory } from './deviceCatalogue';

type CategoryBlockProps = {
  category: DeviceCategory;
  isOpen: boolean;
  onToggle: () => void;
  onAdd: (device: CatalogDevice) => void;
};

export function CategoryBlock({ category, isOpen, onToggle, onAdd }: CategoryBlockProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const { title, devices } = category;
  const names = devices.map(({ name }) => name).join(', ');
  return (
    <Card variant="outlined" style={styles.card}>
      <PressSurface
        aria-expanded={isOpen}
        onPress={onToggle}
        radius={radius.card}
        ringOffset={-3}
        pressedOpacity={0.85}
        contentStyle={styles.row}
      >
        <View style={styles.lines}>
          <Text style={styles.title}>{translate(title)}</Text>
          <Text numberOfLines={lines} style={styles.meta}>
            {translate('ui.recover.addDevice.deviceSummary', { count: devices.length, names })}
          </Text>
        </View>
        <Icon name={isOpen ? 'chevron-down' : 'chevron-right'} size={18} color={colors.textMuted} />
      </PressSurface>
      {isOpen &&
        devices.map((device) => (
          <View key={device.name} style={styles.device}>
            <PressSurface
              aria-label={translate('ui.recover.addDevice.addDeviceA11y', { name: device.name })}
              onPress={() => onAdd(device)}
              radius={radius.sm}
              ringOffset={-3}
              pressedOpacity={0.85}
              contentStyle={styles.row}
            >
              <View style={styles.lines}>
                <Text style={styles.name}>{device.name}</Text>
                <Text style={styles.meta}>{brandOf(device, translate)}</Text>
              </View>
              <Icon name="plus" size={20} color={colors.accent} />
            </PressSurface>
          </View>
        ))}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { padding: 0 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: 12,
    },
    device: { borderTopWidth: 1, borderTopColor: colors.border },
    lines: { flex: 1, gap: 2 },
    title: { ...typography.h3, color: colors.textPrimary },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
  }),
);
