import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { links } from '../../../platform/links';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { Grid } from '../../../ui/layout/Grid';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { smsLink, whatsAppLink } from './invitation';

type ShareShortcutsProps = { message: string; onShare: (message: string) => void };

export function ShareShortcuts({ message, onShare }: ShareShortcutsProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  // Where no app takes the link, the share sheet offers others.
  const open = (link: string) => links.open(link).catch(() => onShare(message));
  return (
    <Grid inPairs minItemWidth={72}>
      <Shortcut
        label="WhatsApp"
        icon="message"
        tint={colors.success}
        onPress={() => open(whatsAppLink(message))}
      />
      <Shortcut label="Instagram" icon="share" tint={colors.pink} onPress={() => onShare(message)} />
      <Shortcut
        label={translate('ui.more.referral.shortcutMessages')}
        icon="mail"
        tint={colors.accent}
        onPress={() => open(smsLink(message))}
      />
      <Shortcut
        label={translate('ui.more.referral.shortcutMore')}
        icon="menu"
        tint={colors.textSecondary}
        onPress={() => onShare(message)}
      />
    </Grid>
  );
}

type ShortcutProps = { label: string; icon: IconName; tint: string; onPress: () => void };

function Shortcut({ label, icon, tint, onPress }: ShortcutProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.shortcut}>
      <PressSurface
        once
        aria-label={translate('ui.more.referral.shareViaA11y', { app: label })}
        onPress={onPress}
        radius={radius.pill}
        pressedOpacity={0.8}
        style={styles.circle}
        contentStyle={styles.icon}
      >
        <Icon name={icon} size={22} color={tint} />
      </PressSurface>
      <Text aria-hidden style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    shortcut: { alignItems: 'center', gap: spacing.xs },
    circle: { width: 52, height: 52, backgroundColor: colors.surfaceRaised },
    icon: { alignItems: 'center', justifyContent: 'center' },
    label: { ...typography.meta, color: colors.textSecondary },
  }),
);
