import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type ConnectDeviceCardProps = { onConnect: () => void; onLog: () => void };

export function ConnectDeviceCard({ onConnect, onLog }: ConnectDeviceCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const connect = translate('ui.recover.recover.connectDevice');
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.header}>
        <View style={styles.badge}>
          <Icon name="watch" size={20} color={colors.onPrimaryContainer} />
        </View>
        <Heading style={styles.title}>{connect}</Heading>
      </View>
      <Text style={styles.text}>{translate('ui.recover.recover.connectDeviceBody')}</Text>
      {/* An outline: whether they can train today has to catch the eye first, below. */}
      <ActionButton variant="outline" icon="watch" label={connect} onPress={onConnect} />
      <View style={styles.hint}>
        <Icon name="smartphone" size={18} color={colors.textSecondary} />
        <Text style={styles.hintText}>{translate('ui.recover.recover.noWatchHint')}</Text>
      </View>
      <View style={styles.link}>
        <TextLink label={translate('ui.recover.recover.logYourself')} onPress={onLog} />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12, borderColor: colors.accent },
    header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    badge: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 20,
      backgroundColor: colors.primaryContainer,
    },
    title: { flex: 1 },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    hint: {
      flexDirection: 'row',
      gap: spacing.sm,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceRaised,
    },
    hintText: { ...typography.meta, flex: 1, color: colors.textSecondary },
    link: { flexDirection: 'row', justifyContent: 'center', paddingVertical: spacing.xs },
  }),
);
