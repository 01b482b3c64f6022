import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { openSystemSettings } from '../../../platform/systemSettings';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { StateLayout } from '../../../ui/screen/StateLayout';
import { radius, spacing, themed, useTheme } from '../../../ui/theme/theme';

type CameraPermissionDeniedProps = {
  variant: 'barcode' | 'snap';
  /** Only while the system will still ask. */
  onRequestPermission?: () => void;
  onManual: () => void;
  onBack: () => void;
};

const VARIANTS = {
  barcode: { icon: 'scan-barcode', name: 'Barcode' },
  snap: { icon: 'camera-off', name: 'Snap' },
} as const;

/** Stands in for the camera while the app may not use it. */
export function CameraPermissionDenied({
  variant,
  onRequestPermission,
  onManual,
  onBack,
}: CameraPermissionDeniedProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { icon, name } = VARIANTS[variant];
  const values = { brand: BRAND_NAME };
  return (
    <StateLayout
      flowLabel={translate(`ui.components.cameraPermissionDenied.flow${name}`)}
      flowIcon={icon}
      title={translate(`ui.components.cameraPermissionDenied.title${name}`)}
      description={translate(`ui.components.cameraPermissionDenied.description${name}`)}
      footnote={translate(`ui.components.cameraPermissionDenied.footnote${name}`, values)}
      onBack={onBack}
      actions={[
        { label: translate(`ui.components.cameraPermissionDenied.manual${name}`), onPress: onManual },
        ...(onRequestPermission
          ? [
              {
                label: translate('ui.components.cameraPermissionDenied.allowCamera'),
                variant: 'secondary' as const,
                onPress: onRequestPermission,
              },
            ]
          : []),
        {
          label: translate('ui.components.cameraPermissionDenied.openSettings'),
          variant: 'secondary',
          onPress: () => void openSystemSettings().catch(() => {}),
        },
      ]}
    >
      <View style={styles.panel}>
        <Icon name={icon} size={56} strokeWidth={1.5} color={colors.textSecondary} />
        <Pill icon="lock" label={translate(`ui.components.cameraPermissionDenied.status${name}`)} />
      </View>
      <InfoCard
        title={translate(`ui.components.cameraPermissionDenied.manualTitle${name}`)}
        body={translate(`ui.components.cameraPermissionDenied.manualBody${name}`)}
      />
      <InfoCard
        tone="accent"
        title={translate(`ui.components.cameraPermissionDenied.settingsTitle${name}`)}
        body={translate(`ui.components.cameraPermissionDenied.settingsBody${name}`, values)}
      />
    </StateLayout>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    panel: {
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.lg,
      borderRadius: radius.large,
      backgroundColor: colors.surface,
    },
  }),
);
