import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Icon, type IconName } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { useListLineLimit } from '../../../../ui/theme/textScale';
import { fonts, themed, typography, useTheme } from '../../../../ui/theme/theme';

type HealthPlatform = { name: string; blurb: TextKey; icon: IconName };

/** Other places that hold health data; all of them lead through Health Connect. */
export const PLATFORMS: HealthPlatform[] = [
  { name: 'Apple Health', blurb: 'ui.recover.connectedDevices.appleHealthBlurb', icon: 'heart-pulse' },
  { name: 'Samsung Health', blurb: 'ui.recover.connectedDevices.samsungHealthBlurb', icon: 'activity' },
  { name: 'Strava', blurb: 'ui.recover.connectedDevices.stravaBlurb', icon: 'compass' },
];

type PlatformCardProps = { platform: HealthPlatform; onConnect: () => void };

export function PlatformCard({ platform: { name, blurb, icon }, onConnect }: PlatformCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  return (
    <Card variant="outlined" style={styles.card}>
      <Icon name={icon} size={22} color={colors.warning} />
      <View style={styles.lines}>
        <Text style={styles.name}>{name}</Text>
        <Text numberOfLines={lines} style={styles.blurb}>
          {translate(blurb)}
        </Text>
      </View>
      <Button
        variant="outlined"
        size="compact"
        label={translate('ui.recover.connectedDevices.connect')}
        accessibilityLabel={translate('ui.recover.connectedDevices.connectPlatformA11y', { name })}
        onPress={onConnect}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, paddingVertical: 12 },
    // With larger text the button stands below.
    lines: { flex: 1, minWidth: 140 },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    blurb: { ...typography.meta, color: colors.textSecondary },
  }),
);
